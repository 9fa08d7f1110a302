import { IconAdminWithMarginLeft } from '@/ui/images/IconAdminWithMarginLeft';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { ButtonFullAndroid } from '@/ui/rows/ButtonFullAndroid';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { BadgeNumber } from '@/ui/text/BadgeNumber';
import { BadgeValue } from '@/ui/text/BadgeValue';
import { ButtonLabelWithBadges } from '@/ui/text/ButtonLabelWithBadges';
import { TextUniversalCenterLarge } from '@/ui/text/TextUniversalCenterLarge';
import { TextUniversalCenterSmall } from '@/ui/text/TextUniversalCenterSmall';
import { TextUniversalCenterSmallVariant } from '@/ui/text/TextUniversalCenterSmallVariant';
import { TextUniversalSmall } from '@/ui/text/TextUniversalSmall';
import { TitleLabelValue } from '@/ui/text/TitleLabelValue';
import { TitleValueLabel } from '@/ui/text/TitleValueLabel';
import { stateColors } from '@/ui/theme/stateColors';

const names = ['Anna Keller', 'Somebody with a name that is far too long for the row of a phone'];

export function GalleryTextStyles() {
  return (
    <PageBodyScrollView>
      <SectionGroup header="Paragraphs">
        <TextUniversalSmall>Lined up with the rows that have an icon.</TextUniversalSmall>
        <TextUniversalSmall iconLeftNameAndroid="info">With an icon of its own.</TextUniversalSmall>
      </SectionGroup>
      <SectionGroup header="Centred" isIndented={false}>
        <TextUniversalCenterLarge label="Anna Keller">
          <IconAdminWithMarginLeft />
        </TextUniversalCenterLarge>
        <TextUniversalCenterSmall selectable>anna@example.com</TextUniversalCenterSmall>
        <TextUniversalCenterSmallVariant>Member since 2024</TextUniversalCenterSmallVariant>
      </SectionGroup>
      <SectionGroup header="Titles">
        <TitleValueLabel label="Balance" value="CHF 1,250.00" />
        <TitleLabelValue label="Acme" value="12 members" />
      </SectionGroup>
      <SectionGroup header="Badges">
        {names.map((name) => (
          <ButtonFullAndroid
            key={name}
            label={name}
            renderLabel={(label) => (
              <ButtonLabelWithBadges label={label}>
                <IconAdminWithMarginLeft />
                <BadgeNumber label={3} style={{ marginLeft: 4 }} />
                <BadgeNumber label={150} style={{ marginLeft: 4 }} />
                <BadgeValue label="New" backgroundColor={stateColors.warning} style={{ marginLeft: 4 }} />
              </ButtonLabelWithBadges>
            )}
          />
        ))}
      </SectionGroup>
    </PageBodyScrollView>
  );
}
