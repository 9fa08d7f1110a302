import { useIntl } from 'react-intl';
import { getDateFromDateObject, getDateObjectFromInTimezone, isDatesEqual } from '@/data/dates/timeZones';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useNow } from '@/data/hooks/useClock';
import { DatePicker } from '@/ui/inputs/DatePicker';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { SectionGroup } from '@/ui/sections/SectionGroup';

interface SectionPlanStartProps {
  title: string;
  /** Whether no payment is necessary. */
  isFree: boolean;
  /** Credits and day passes of the first period, if it is prorated. */
  textGrants: string | undefined;
  start: number;
  onStartChange: (start: number) => void;
  isRepeated: boolean;
  /** Undefined if the renewal can't be turned off. */
  onRepeatedChange?: (isRepeated: boolean) => void;
}

/** Selects the start date of a new subscription, and whether it renews after the first period. */
export function SectionPlanStart({
  title,
  isFree,
  textGrants,
  start,
  onStartChange,
  isRepeated,
  onRepeatedChange,
}: SectionPlanStartProps) {
  const intl = useIntl();
  const now = useNow();
  const { timezoneId } = useOrganizationContext().organization;
  const getDay = (date: number) => getDateObjectFromInTimezone({ date, timezoneId });
  const textPaid = isDatesEqual({ dateLeft: start, dateRight: now, timezoneId })
    ? intl.formatMessage({
        defaultMessage: 'Your subscription will start immediately upon a successful payment.',
      })
    : intl.formatMessage({
        defaultMessage:
          'Your subscription will start on the selected date, but the payment will be collected immediately.',
      });
  const textRepeated =
    isRepeated &&
    intl.formatMessage({
      defaultMessage: 'Your plan will automatically renew. You can cancel by contacting an administrator.',
    });

  return (
    <SectionGroup
      header={title}
      headerIsLarge
      footer={[textGrants, !isFree && textPaid, textRepeated].filter(Boolean).join('\n\n')}
    >
      <DatePicker
        iconLeftNameAndroid="access-time"
        label={intl.formatMessage({
          id: 'suite-modal-organization-community-company-plan-assign-period-from',
          defaultMessage: 'Start',
        })}
        date={getDay(start)}
        minimumDate={getDay(now)}
        onChange={(date) => onStartChange(getDateFromDateObject({ date, timezoneId }))}
      />
      <ListItemSwitch
        iconLeftNameAndroid="repeat"
        label={intl.formatMessage({ defaultMessage: 'Renewal' })}
        isChecked={isRepeated}
        isDisabled={!onRepeatedChange}
        onChange={onRepeatedChange}
      />
    </SectionGroup>
  );
}
