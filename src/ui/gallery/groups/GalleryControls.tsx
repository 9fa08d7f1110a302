import { useState } from 'react';
import type { DateObject } from '@/data/dates/dates';
import { DatePicker } from '@/ui/inputs/DatePicker';
import { DateRangePicker } from '@/ui/inputs/DateRangePicker';
import { ListItemSlider } from '@/ui/inputs/ListItemSlider';
import { ListItemStepper } from '@/ui/inputs/ListItemStepper';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { SectionGroupSwitch } from '@/ui/inputs/SectionGroupSwitch';
import { SegmentedControl } from '@/ui/inputs/SegmentedControl';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionGroup } from '@/ui/sections/SectionGroup';

const start: DateObject = { year: 2026, month: 0, day: 31 };

const kinds = [
  { title: 'Money', value: 'money' },
  { title: 'Credits', value: 'credits' },
  { title: 'Day Passes', value: 'dayPasses' },
];

export function GalleryControls() {
  const [isChecked, setChecked] = useState(true);
  const [count, setCount] = useState(1);
  const [percent, setPercent] = useState(30);
  const [kind, setKind] = useState('money');
  const [date, setDate] = useState(start);
  const [range, setRange] = useState({ fromDate: start, toDate: start });
  const onSwitch = { isChecked, onChange: setChecked };

  return (
    <PageBodyScrollView>
      <SectionGroupSwitch {...onSwitch} header="Switches" label="Rooms" textHelper="Members can book rooms." />
      <SectionGroup>
        <ListItemSwitch {...onSwitch} label="Whole row" isModeButtonAndroid iconLeftNameAndroid="event" />
        <ListItemSwitch {...onSwitch} label="Switch only" iconLeftNameAndroid="event" />
        <ListItemSwitch {...onSwitch} label="Disabled" isDisabled />
        <ListItemSwitch {...onSwitch} label="Disabled row" isDisabled isModeButtonAndroid />
      </SectionGroup>
      <SectionGroup header="Steppers">
        <ListItemStepper
          label="Quantity"
          value={count}
          valueMin={1}
          valueMax={4}
          onMinusTap={() => setCount(count - 1)}
          onPlusTap={() => setCount(count + 1)}
        />
        <ListItemStepper label="Balance" value="CHF 0.00" iconLeftNameAndroid="payments" />
      </SectionGroup>
      <SectionGroup header="Sliders">
        <ListItemSlider label="Discount" value={percent} onChange={setPercent} iconLeftNameAndroid="percent" />
        <ListItemSlider label="Disabled" value={percent} onChange={setPercent} isDisabled />
      </SectionGroup>
      <SectionGroup header="Segments">
        <SegmentedControl items={kinds} selected={kind} onChange={setKind} />
        <SegmentedControl items={kinds.slice(0, 2)} selected={kind} onChange={setKind} />
      </SectionGroup>
      <SectionGroup header="Dates">
        <DatePicker label="Date" date={date} minimumDate={start} onChange={setDate} iconLeftNameAndroid="event" />
        <DateRangePicker {...range} onChange={setRange} />
      </SectionGroup>
    </PageBodyScrollView>
  );
}
