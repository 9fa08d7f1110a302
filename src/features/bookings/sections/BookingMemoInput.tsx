import { useIntl } from 'react-intl';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';

interface BookingMemoInputProps {
  value: string;
  onChange: (memo: string) => void;
}

export function BookingMemoInput(field: BookingMemoInputProps) {
  const intl = useIntl();
  const label = intl.formatMessage({ defaultMessage: 'Memo' });
  return (
    <SectionGroupTextarea
      {...field}
      iconLeftNameAndroid="notes"
      label={label}
      placeholder={label}
      numberOfLines={1}
      textHelper={intl.formatMessage({ defaultMessage: 'Visible to a booker and administrators.' })}
    />
  );
}
