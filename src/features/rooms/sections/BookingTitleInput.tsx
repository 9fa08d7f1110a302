import { useIntl } from 'react-intl';
import { SectionGroupInput } from '@/ui/inputs/SectionGroupInput';

interface BookingTitleInputProps {
  value: string;
  onChange: (title: string) => void;
}

export function BookingTitleInput(field: BookingTitleInputProps) {
  const intl = useIntl();
  const label = intl.formatMessage({ defaultMessage: 'Title' });
  return <SectionGroupInput {...field} label={label} placeholder={label} autoCapitalize="sentences" />;
}
