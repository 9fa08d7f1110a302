import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { TextWrapper } from '@/ui/sections/TextWrapper';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';

interface TextUniversalCenterLargeProps {
  label: string;
  /** Rendered after the label, for example an icon. */
  children?: ReactNode;
}

/** Heading of a user's page. */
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
    // Browsers would otherwise not wrap a long name.
    minWidth: 0,
    textAlign: 'center',
  },
}));
