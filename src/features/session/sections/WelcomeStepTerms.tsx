import { useIntl } from 'react-intl';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useSelectorNetworkDomain } from '@/data/selectors/network';
import { useAppDispatch } from '@/data/store/hooks';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';
import { openURLEmbedded } from '@/ui/navigation/openURL';
import { fetchSettingsTermsConsent } from '../api/fetchSettingsTermsConsent';
import { WelcomeStepBody } from './WelcomeStepBody';

export function WelcomeStepTerms({ onDone }: { onDone: () => void }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const domain = useSelectorNetworkDomain();
  const { submit, isSubmitting } = useSubmit(() => dispatch(fetchSettingsTermsConsent()), { onSuccess: onDone });

  const title = intl.formatMessage({ defaultMessage: 'Terms of Use' });
  const renderLink = (label: string) => (
    <ActionLinkPrimary href={`${domain}/terms`} hrefOpenMobile={openURLEmbedded}>
      {label}
    </ActionLinkPrimary>
  );

  return (
    <WelcomeStepBody
      image={<MaterialIconPrimary name="article" size={60} />}
      largeTitle={title}
      paragraphs={[
        intl.formatMessage(
          {
            defaultMessage:
              'Our {terms} govern your access to and use of our services, including our website, apps, email notifications, and other stuff.',
          },
          { terms: renderLink(title) },
        ),
        intl.formatMessage(
          {
            defaultMessage:
              'By tapping Continue you confirm that you have carefully read and agree to the {termsInstrumental}.',
          },
          {
            termsInstrumental: renderLink(
              intl.formatMessage({ id: 'terms-of-use-instrumental', defaultMessage: 'Terms of Use' }),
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
