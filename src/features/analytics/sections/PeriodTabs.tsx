import { defineMessages, useIntl } from 'react-intl';
import { Tabs } from '@/ui/tabs/Tabs';
import { PERIOD_7_DAYS, PERIOD_12_MONTHS, PERIOD_26_WEEKS, PERIOD_28_DAYS, type Period } from '../rules/periods';

interface PeriodTabsProps {
  period: Period;
  setPeriod: (period: Period) => void;
}

const periodTitles = defineMessages({
  [PERIOD_7_DAYS]: { defaultMessage: '7D' },
  [PERIOD_28_DAYS]: { defaultMessage: '28D' },
  [PERIOD_26_WEEKS]: { defaultMessage: '26W' },
  [PERIOD_12_MONTHS]: { defaultMessage: '12M' },
});

const periods = [PERIOD_7_DAYS, PERIOD_28_DAYS, PERIOD_26_WEEKS, PERIOD_12_MONTHS] as const;

export function PeriodTabs({ period, setPeriod }: PeriodTabsProps) {
  const intl = useIntl();
  return (
    <Tabs
      items={periods.map((value) => ({ value, title: intl.formatMessage(periodTitles[value]) }))}
      selected={period}
      onChange={setPeriod}
    />
  );
}
