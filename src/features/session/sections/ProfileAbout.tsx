import { useIntl } from 'react-intl';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';
import type { ProfileForm } from './useProfileForm';

export function ProfileAbout({ form }: ProfileForm) {
  const intl = useIntl();
  const label = intl.formatMessage({ defaultMessage: 'About' });
  return (
    <SectionGroupTextarea
      {...form.getFieldProps('about')}
      label={label}
      placeholder={label}
      numberOfLines={1}
      textHelper={intl.formatMessage({
        defaultMessage: 'Any details such as age, occupation or city. Example: 23 y.o. designer from San Francisco.',
      })}
    />
  );
}
