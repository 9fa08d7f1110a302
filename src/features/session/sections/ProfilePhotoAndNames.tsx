import { useIntl } from 'react-intl';
import { formatName } from '@/data/helpers/names';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { UserPhotoUploadWithPlaceholder } from '@/ui/photos/UserPhotoUploadWithPlaceholder';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { ProfileForm } from './useProfileForm';

export function ProfilePhotoAndNames({ form, photoArea, isSubmitting }: ProfileForm) {
  const intl = useIntl();
  const firstName = intl.formatMessage({ id: 'utils-fields-first-name', defaultMessage: 'First Name' });
  const lastName = intl.formatMessage({ id: 'utils-fields-last-name', defaultMessage: 'Last Name' });

  return (
    <>
      <UserPhotoUploadWithPlaceholder
        {...photoArea}
        label={formatName(form.values.name, form.values.surname)}
        isDisabled={isSubmitting}
      />
      <SectionGroup>
        <TextInputAndroid
          {...form.field('name')}
          isRequired
          iconLeftNameAndroid="person-outline"
          label={firstName}
          placeholder={firstName}
          autoCapitalize="sentences"
          textErrorAndroid={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label: firstName })}
        />
        <TextInputAndroid
          {...form.field('surname')}
          isPaddingLeftAndroid
          label={lastName}
          placeholder={lastName}
          autoCapitalize="sentences"
        />
      </SectionGroup>
    </>
  );
}
