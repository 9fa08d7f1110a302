import type { Organization } from '@/data/records/organization';
import { CancelNotice, type CancelNoticeProps } from '@/features/bookings/sections/CancelNotice';
import type { TouchableRippleProps } from '@/ui/buttons/TouchableRipple';
import { SectionPeriod } from './SectionPeriod';

interface SectionBookedResourceProps
  extends Pick<CancelNoticeProps, 'kind' | 'record'>,
    Pick<TouchableRippleProps, 'href' | 'onTap'> {
  header: string;
  label: string;
  /** The booked desk or room, or the event. */
  resource?: { title?: string; organization?: Partial<Organization> };
  period?: { startDate?: string; endDate?: string };
}

/** A booking or ticket with its time. The footer says if it was cancelled. */
export function SectionBookedResource({
  header,
  label,
  resource,
  period,
  kind,
  record,
  ...link
}: SectionBookedResourceProps) {
  const timezoneId = resource?.organization?.timezoneId;
  return (
    <SectionPeriod
      {...link}
      header={header}
      name={{ iconLeftNameAndroid: 'location-on', label, value: resource?.title }}
      startDate={period?.startDate}
      endDate={period?.endDate}
      timezoneId={timezoneId}
      footer={record.deleteDate && <CancelNotice kind={kind} record={record} timezoneId={timezoneId} />}
    />
  );
}
