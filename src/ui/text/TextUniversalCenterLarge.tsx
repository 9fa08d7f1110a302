import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { TextWrapper } from '@/ui/sections/TextWrapper';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';

interface TextUniversalCenterLargeProps {
  label: string;
  /** Behind the label, such as an icon after a person's name. */
  children?: ReactNode;
}

/** The heading of a page that is about one person. */
export function TextUniversalCenterLarge({ label, children }: TextUniversalCenterLargeProps) {
  const styles = useStyles();
  return (
    <TextWrapper>
      <View style={styles.row}>
        <Text role="heading" aria-level={1} style={styles.label}>
          {label}
        </Text>
        {children}
      </View>
    </TextWrapper>
  );
}

const useStyles = makeStyles((theme) => ({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  label: {
    ...fontMaterialStyles.textAppearanceHeadlineSmall,
    color: theme.onBackground,
    flexShrink: 1,
    // Browsers would not break a long name otherwise.
    minWidth: 0,
    textAlign: 'center',
  },
}));
