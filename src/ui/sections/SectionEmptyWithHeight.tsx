import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { BUTTON_FULL_ANDROID_HEIGHT } from '@/ui/rows/rowHeights';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';

interface SectionEmptyProps {
  text: string;
  button?: ReactNode;
  styleHeight?: number;
}

export function SectionEmptyWithHeight({ text, button, styleHeight = BUTTON_FULL_ANDROID_HEIGHT }: SectionEmptyProps) {
  const styles = useStyles();
  return (
    <View style={[styles.container, { height: styleHeight }]}>
      <Text style={styles.text}>{text}</Text>
      {button && <View style={styles.button}>{button}</View>}
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  container: { width: '100%', alignItems: 'center', justifyContent: 'center' },
  text: {
    ...fontMaterialStyles.textAppearanceBodyMedium,
    color: theme.onBackground,
    maxWidth: '80%',
    paddingVertical: 4,
    textAlign: 'center',
  },
  button: { width: '100%', padding: 8 },
}));
