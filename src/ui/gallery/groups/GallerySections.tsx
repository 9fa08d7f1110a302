import { useState } from 'react';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { ButtonFullAndroid } from '@/ui/rows/ButtonFullAndroid';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';
import { ListItemCheckbox } from '@/ui/rows/ListItemCheckbox';
import { SectionEmptyWithHeight } from '@/ui/sections/SectionEmptyWithHeight';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SectionItemNotFound } from '@/ui/sections/SectionItemNotFound';
import { SectionSeparator } from '@/ui/sections/SectionSeparator';

const onTap = () => undefined;

export function GallerySections() {
  const [isChecked, setChecked] = useState(true);
  const toggle = () => setChecked(!isChecked);

  return (
    <PageBodyScrollView>
      <SectionGroup
        header="Plain group"
        footer="A footer."
        footerError="What went wrong."
        footerWarning="What to look out for."
      >
        <ButtonFullAndroid label="Label alone" iconLeftNameAndroid="event" onTap={onTap} />
        <ButtonFullAndroid label="Small" isSmallAndroid onTap={onTap} />
        <ButtonFullAndroid label="Not tappable" description="Description" iconLeftNameAndroid="room" />
        <ButtonFullAndroid
          label="Label with a very long text that cannot possibly fit on one line of a phone"
          description="Description"
          value="Value"
          iconLeftNameAndroid="chat"
          onTap={onTap}
        />
        <ButtonFullAndroid
          label="Disabled"
          description="Description"
          iconLeftNameAndroid="lock"
          isDisabled
          onTap={onTap}
        />
      </SectionGroup>
      <SectionGroup header="Card group" isCardView isLoading isIndented={false} footer="Loading shows above.">
        <ButtonFullAndroid label="Row" onTap={onTap} />
        <SectionSeparator />
        <ButtonFullAndroid label="Row" onTap={onTap} />
      </SectionGroup>
      <SectionGroup header="Collapsible" isCollapsible footer="Footer">
        <ButtonFullAndroid label="Row" onTap={onTap} />
      </SectionGroup>
      <SectionGroup header="Large title" headerIsLarge>
        <ButtonFullWithPhoto label="Anna Keller" description="Member" onTap={onTap} />
        <ListItemCheckbox label="Bruno" withPhoto isChecked={isChecked} onChange={toggle} />
        <ListItemCheckbox label="Projector" isChecked={!isChecked} onChange={toggle} />
        <ListItemCheckbox label="Disabled" isChecked isDisabled onChange={toggle} />
      </SectionGroup>
      <SectionGroup header="Empty">
        <SectionEmptyWithHeight text="There are no bookings yet." />
        <SectionItemNotFound />
      </SectionGroup>
    </PageBodyScrollView>
  );
}
