import { View } from 'react-native';
import { ImageRounded } from '@/ui/images/ImageRounded';
import { PhotoPlaceholder } from '@/ui/images/PhotoPlaceholder';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import { UserPhoto } from '@/ui/images/UserPhoto';
import { FlexboxRowCentered } from '@/ui/pages/FlexboxRowCentered';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionGroup } from '@/ui/sections/SectionGroup';

const names = ['', 'Anna', '!bob', 'Жанна', '(Chris)', 'Dora'];

export function GalleryImages() {
  return (
    <PageBodyScrollView>
      <SectionGroup header="Placeholders" isIndented={false}>
        <View style={{ flexDirection: 'row', gap: 8, paddingHorizontal: 16 }}>
          {names.map((name) => (
            <PhotoPlaceholder key={name} label={name} size={48} />
          ))}
        </View>
      </SectionGroup>
      <SectionGroup header="People and networks" isIndented={false}>
        <FlexboxRowCentered>
          <UserPhoto userFullName="Anna" diameter={120} href="/suite/account" />
          <PhotoPlaceholder label="Harbor" size={80} styleBorderRadius={16} />
        </FlexboxRowCentered>
      </SectionGroup>
      <SectionGroup header="Without an address" isIndented={false}>
        <ProgressiveImage styleAspectRatio={2} />
        <View style={{ padding: 16 }}>
          <ImageRounded styleAspectRatio={2} styleWidth={96} />
        </View>
      </SectionGroup>
    </PageBodyScrollView>
  );
}
