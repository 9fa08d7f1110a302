import { useIntl } from 'react-intl';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useSelectorNetworkDomain } from '@/data/selectors/network';
import { useAppDispatch } from '@/data/store/hooks';
import { join } from '@/data/texts/texts';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';
import { openURLEmbedded } from '@/ui/navigation/openURL';
import { fetchSettingsPrivacyConsent } from '../api/fetchSettingsPrivacyConsent';
import { WelcomeStepBody } from './WelcomeStepBody';

export function WelcomeStepPrivacy({ onDone }: { onDone: () => void }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const domain = useSelectorNetworkDomain();
  const { submit, isSubmitting } = useSubmit(() => dispatch(fetchSettingsPrivacyConsent()), { onSuccess: onDone });

  const renderLink = (label: string) => (
    <ActionLinkPrimary href={`${domain}/privacy`} hrefOpenMobile={openURLEmbedded}>
      {label}
    </ActionLinkPrimary>
  );

  return (
    <WelcomeStepBody
      image={<MaterialIconPrimary name="policy" size={60} />}
      largeTitle={intl.formatMessage({ defaultMessage: 'Data & Privacy' })}
      paragraphs={[
        intl.formatMessage(
          {
            defaultMessage:
              'We use your information to enable features, personalize your experience, fulfill orders and services you request, and for other purposes outlined in the {privacyPolicyLocative}.',
          },
          {
            privacyPolicyLocative: renderLink(
              intl.formatMessage({ id: 'privacy-policy-locative', defaultMessage: 'Privacy Policy' }),
            ),
          },
        ),
        join([
          intl.formatMessage({
            defaultMessage: 'You may receive email notifications from us and can opt out at any time.',
          }),
          intl.formatMessage(
            {
              defaultMessage:
                "You may adjust who can see your information on your account's {privacyAndSecurity} page.",
            },
            { privacyAndSecurity: intl.formatMessage({ defaultMessage: 'Privacy and Security' }) },
          ),
        ]),
        intl.formatMessage(
          {
            defaultMessage:
              'By tapping Continue you confirm that you have carefully read and agree to the {privacyPolicyInstrumental}.',
          },
          {
            privacyPolicyInstrumental: renderLink(
              intl.formatMessage({ id: 'privacy-policy-instrumental', defaultMessage: 'Privacy Policy' }),
            ),
          },
        ),
      ]}
      buttonLabel={intl.formatMessage({ defaultMessage: 'Continue' })}
      isLoading={isSubmitting}
      onTap={submit}
    />
  );
}
