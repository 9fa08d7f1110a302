import { StyleSheet, View } from 'react-native';
import { ShrinkToFitText } from '@/platform/shrinkToFitText';
import { BadgeNumber } from '@/ui/text/BadgeNumber';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';

interface TabBarItemLabelProps {
  title: string;
  fontSize: number;
  color: string;
  badge?: number;
}

export function TabBarItemLabelAndroid({ title, fontSize, color, badge = 0 }: TabBarItemLabelProps) {
  return (
    <View style={styles.container}>
      <ShrinkToFitText style={[fontMaterialStyles.textAppearanceTitleSmall, { color, fontSize }]}>
        {title}
      </ShrinkToFitText>
      {badge !== 0 && (
        <View style={styles.badge}>
          <BadgeNumber label={badge} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { maxWidth: '100%' },
  /** Overlaps the upper right corner of the title. */
  badge: { position: 'absolute', left: '100%', top: -12, marginLeft: -4 },
});
