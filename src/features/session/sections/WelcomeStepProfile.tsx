import { useIntl } from 'react-intl';
import type { User } from '@/data/records/user';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { SectionGroupInputPhoneNumber } from '@/ui/inputs/SectionGroupInputPhoneNumber';
import { FormFields } from '@/ui/modals/FormFields';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { ProfileAbout } from './ProfileAbout';
import { ProfilePhotoAndNames } from './ProfilePhotoAndNames';
import { useProfileForm } from './useProfileForm';

export function WelcomeStepProfile({ userLoggedIn, onDone }: { userLoggedIn: User; onDone: () => void }) {
  const intl = useIntl();
  const profile = useProfileForm(userLoggedIn, onDone);
  const { form, submit } = profile;

  return (
    <PageBodyScrollView>
      <FormFields isLocked={submit.isSubmitting}>
        <ProfilePhotoAndNames {...profile} />
        <SectionGroupInputPhoneNumber {...form.getFieldProps('phoneNumber')} />
        <ProfileAbout {...profile} />
      </FormFields>
      <SectionGroup>
        <ButtonBigWrapperWithPadding8>
          <ButtonBigPrimary
            label={intl.formatMessage({ defaultMessage: 'Continue' })}
            isDisabled={!form.isValid || submit.isSubmitting}
            isLoading={submit.isSubmitting}
            onTap={() => form.validate() && submit.submit()}
          />
        </ButtonBigWrapperWithPadding8>
      </SectionGroup>
    </PageBodyScrollView>
  );
}
