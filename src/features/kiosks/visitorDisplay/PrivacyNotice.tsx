import { useIntl } from 'react-intl';
import { useSelectorNetworkDomain } from '@/data/selectors/network';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { openURLEmbedded } from '@/ui/navigation/openURL';
import { SectionGroup } from '@/ui/sections/SectionGroup';

/** Link to the privacy policy, which visitors accept by submitting a form. */
export function PrivacyNotice() {
  const intl = useIntl();
  const domain = useSelectorNetworkDomain();
  return (
    <SectionGroup
      hideMarginBottom
      footer={intl.formatMessage(
        {
          id: 'utils-gdpr-agree-to-privacy',
          defaultMessage: 'By continuing, you agree to {privacyPolicyInstrumental}.',
        },
        {
          privacyPolicyInstrumental: (
            <ActionLinkPrimary key="privacy" href={`${domain}/privacy`} hrefOpenMobile={openURLEmbedded}>
              {intl.formatMessage({ id: 'privacy-policy-instrumental', defaultMessage: 'Privacy Policy' })}
            </ActionLinkPrimary>
          ),
        },
      )}
    />
  );
}
