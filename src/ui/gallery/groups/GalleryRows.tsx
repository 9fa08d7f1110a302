import { useState } from 'react';
import { ActionIconMoreWithItems } from '@/ui/buttons/ActionIconMoreWithItems';
import { ActionIconOnSurfaceVariant } from '@/ui/buttons/ActionIconOnSurfaceVariant';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { Button3Lines } from '@/ui/rows/Button3Lines';
import { Button3LinesWithColor } from '@/ui/rows/Button3LinesWithColor';
import { ButtonFullDynamicAndroid } from '@/ui/rows/ButtonFullDynamicAndroid';
import { ButtonPhoto } from '@/ui/rows/ButtonPhoto';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { ListItemRadioButton } from '@/ui/rows/ListItemRadioButton';
import { ProductOptionSelect } from '@/ui/rows/ProductOptionSelect';
import { useRowImageProps } from '@/ui/rows/useRowImageProps';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { createSampleImage } from '../createSampleImage';

const onTap = () => undefined;
const longText = 'A very long text that cannot possibly fit on one line of a phone, nor on two of them';

export function GalleryRows() {
  const [chosen, setChosen] = useState('card');
  const cover = useRowImageProps(createSampleImage('#4a7'));
  const choose = (value: string) => ({ isChecked: chosen === value, onTap: () => setChosen(value) });

  return (
    <PageBodyScrollView>
      <SectionGroup header="Three lines">
        <Button3Lines
          {...cover}
          line1Text={longText}
          value="CHF 40"
          line2Text={longText}
          line3Text="Yesterday"
          onTap={onTap}
        />
        <Button3Lines
          line1Text="Anna Keller"
          line2Text="See you tomorrow"
          line3Text="2 hours ago"
          iconLeftSize={56}
          renderIconLeft={({ size }) => <ButtonPhoto label="Anna" size={size} />}
          onTap={onTap}
        />
        <Button3LinesWithColor
          line1Text="Canceled"
          line2Text="Room"
          line3Text="Canceled"
          isPaymentPending={false}
          isCanceled
        />
        <Button3LinesWithColor
          line1Text="Now"
          line2Text="Room"
          line3Text="9:00 – 10:00"
          isPaymentPending={false}
          isToday
        />
        <Button3Lines
          {...cover}
          line1Text="Disabled"
          value="CHF 40"
          line2Text="Room"
          line3Text="Off"
          isDisabled
          onTap={onTap}
        />
        <Button3Lines
          line1Text="With a menu"
          line2Text="Beside what the row does"
          onTap={onTap}
          buttonRight={<ActionIconMoreWithItems items={[{ label: 'Remove', onTap, isDestructive: true }]} />}
        />
        <ButtonFullDynamicAndroid line1Text={longText} line2Text={longText} line3Text="CHF 12" onTap={onTap} />
      </SectionGroup>
      <SectionGroup header="Facts">
        <ListItemLabelValue label="Email" value="anna@example.com" iconLeftNameAndroid="email" />
        <ListItemLabelValue label="Credits" value={0} isLoading />
        <ListItemLabelValue
          label="No value"
          renderIconLeft={({ size }) => <MaterialIcon name="credit-card" label="Card" size={size} />}
          renderIconCustom={() => <ActionIconMoreWithItems items={[{ label: 'Remove', onTap, isDestructive: true }]} />}
        />
        <ListItemLabelValue
          label={longText}
          value={longText}
          valueIsRed
          iconLeftNameAndroid="credit-card"
          renderIconCustom={() => <ActionIconOnSurfaceVariant label="Share" iconNameAndroid="share" onTap={onTap} />}
        />
      </SectionGroup>
      <SectionGroup header="One of several">
        <ListItemRadioButton label="Card" description="•••• 4242" {...choose('card')} />
        <ListItemRadioButton label="Invoice" {...choose('invoice')} />
        <ListItemRadioButton label="Disabled" {...choose('card')} isDisabled />
        <ProductOptionSelect title="Flex" description="Ten days a month" price="CHF 290" {...choose('flex')} />
        <ProductOptionSelect title={longText} description={longText} price="CHF 490" {...choose('fix')} />
        <ProductOptionSelect title="Sold out" price="CHF 90" {...choose('none')} isDisabled />
      </SectionGroup>
    </PageBodyScrollView>
  );
}
