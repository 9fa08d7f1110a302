import { Text, View } from 'react-native';
import { IconAdminWithMarginLeft } from '@/ui/images/IconAdminWithMarginLeft';
import { IconSuccessCheck } from '@/ui/images/IconSuccessCheck';
import { IconWarningUniversal } from '@/ui/images/IconWarningUniversal';
import { MaterialIconOnSurfaceVariant } from '@/ui/images/MaterialIconOnSurfaceVariant';
import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

export function GalleryTheme() {
  const theme = useThemeNative();
  const padded = { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16 } as const;

  return (
    <PageBodyScrollView>
      <SectionGroup header="Colours" isIndented={false}>
        <View style={padded}>
          {Object.entries(theme).map(([name, color]) => (
            <View key={name} style={{ width: 104 }}>
              <View style={{ height: 40, borderRadius: 8, backgroundColor: color }} />
              <Text numberOfLines={1} style={{ fontSize: 11, color: theme.onSurfaceVariant }}>
                {name}
              </Text>
            </View>
          ))}
        </View>
      </SectionGroup>
      <SectionGroup header="Type scale" isIndented={false}>
        <View style={{ paddingHorizontal: 16 }}>
          {Object.entries(fontMaterialStyles).map(([name, style]) => (
            <Text key={name} numberOfLines={1} style={[style, { color: theme.onBackground }]}>
              {name.replace('textAppearance', '')}
            </Text>
          ))}
        </View>
      </SectionGroup>
      <SectionGroup header="Icons" isIndented={false}>
        <View style={[padded, { alignItems: 'center' }]}>
          <MaterialIconPrimary name="event" size={24} />
          <MaterialIconOnSurfaceVariant name="event" size={24} />
          <IconWarningUniversal label="Payment Failed" size={24} />
          <IconAdminWithMarginLeft />
          <IconSuccessCheck />
        </View>
      </SectionGroup>
    </PageBodyScrollView>
  );
}
