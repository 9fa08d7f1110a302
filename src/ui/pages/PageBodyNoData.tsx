import { StyleSheet } from 'react-native';
import { PageBodyScrollView } from './PageBodyScrollView';
import { SectionNoData, type SectionNoDataProps } from './SectionNoData';

/** Empty lists, success and failure screens, and the steps of wizards. It scrolls where it doesn't fit. */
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
