import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LeftGutter } from '@/ui/rows/LeftGutter';
import { makeStyles } from '@/ui/theme/makeStyles';

interface TextTranslatedWrapperProps {
  children: ReactNode;
  /** Lines the quote up with texts in rows that have a left icon. */
  isPaddingLeftAndroid?: boolean;
}

/** Sets a translation off from its original, as a quote. */
export function TextTranslatedWrapper({ children, isPaddingLeftAndroid }: TextTranslatedWrapperProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      {isPaddingLeftAndroid && <LeftGutter />}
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
