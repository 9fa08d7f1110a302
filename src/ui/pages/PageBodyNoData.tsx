import { StyleSheet } from 'react-native';
import { PageBodyScrollView } from './PageBodyScrollView';
import { SectionNoData, type SectionNoDataProps } from './SectionNoData';

/** Centred message for empty lists, success and error screens, and the steps of wizards. Scrolls if it doesn't fit. */
export function PageBodyNoData(props: SectionNoDataProps) {
  return (
    <PageBodyScrollView contentContainerStyle={styles.content}>
      <SectionNoData {...props} />
    </PageBodyScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
