import { StyleSheet, Text, View } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';

interface BookingBlockDetailsProps {
  title: string;
  titleNumberOfLines?: number;
  userName?: string;
}

export function BookingBlockDetails({ title, titleNumberOfLines = 1, userName }: BookingBlockDetailsProps) {
  return (
    <View>
      <Text numberOfLines={titleNumberOfLines} style={styles.title}>
        {title}
      </Text>
      {userName && (
        <Text numberOfLines={1} style={styles.userName}>
          {userName}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { ...fontMaterialStyles.textAppearanceLabelLarge, color: '#ffffff' },
  userName: { ...fontMaterialStyles.textAppearanceBodyMedium, color: '#ffffff' },
});
