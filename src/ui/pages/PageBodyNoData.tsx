import { StyleSheet, View } from 'react-native';
import { SectionNoData, type SectionNoDataProps } from './SectionNoData';

/** Empty lists, success and failure screens, and the steps of wizards. */
export function PageBodyNoData(props: SectionNoDataProps) {
  return (
    <View style={styles.container}>
      <SectionNoData {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
