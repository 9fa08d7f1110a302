import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LeftIconColumn } from '@/ui/rows/LeftIconColumn';
import { makeStyles } from '@/ui/theme/makeStyles';

interface TextTranslatedWrapperProps {
  children: ReactNode;
}

/** Formats a translation like a quote, to distinguish it from the original. */
export function TextTranslatedWrapper({ children }: TextTranslatedWrapperProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <LeftIconColumn />
      <View style={styles.bar} />
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  row: { flexDirection: 'row', width: '100%', paddingHorizontal: 16, paddingVertical: 4 },
  bar: { backgroundColor: theme.surfaceVariant, width: 4 },
  content: { flex: 1, marginLeft: 8 },
}));
