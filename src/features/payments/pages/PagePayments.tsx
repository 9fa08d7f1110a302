import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { ButtonExternalWrapper } from '@/ui/buttons/ButtonExternalWrapper';
import { ButtonFilledTonalAndroid } from '@/ui/buttons/ButtonFilledTonalAndroid';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { openURLEmbedded } from '@/ui/navigation/openURL';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { type PayerKind, PayerLoadGate } from '../frames/PayerLoadGate';
import { isPaymentMethodsAvailable } from '../rules/isPaymentMethodsAvailable';
import { SectionSavedPaymentMethods } from '../sections/SectionSavedPaymentMethods';
import { SectionTransactions } from '../sections/SectionTransactions';

/** Payments and saved payment methods of a company or member. Administrators can't change the payment methods. */
export default function PagePayments({ owner }: { owner: PayerKind }) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const isOwn = owner === 'own' || owner === 'ownCompany';

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Payments' })} />
      <PayerLoadGate owner={owner} topic="payments">
        {({ ids, record }) => {
          const stripeLink = isOwn ? undefined : record.stripeCustomer?.link;
          return (
            <PageBodyScrollView>
              <SectionTransactions />
              {stripeLink && (
                <SectionGroup>
                  <ButtonExternalWrapper>
                    <ButtonFilledTonalAndroid
                      label={intl.formatMessage(
                        { defaultMessage: '{stripeLabel} Customer' },
                        { stripeLabel: 'Stripe' },
                      )}
                      onTap={() => {
                        trackAmplitudeEvent('Stripe Customer Tapped', { organizationId: organization.id });
                        openURLEmbedded(stripeLink);
                      }}
                    />
                  </ButtonExternalWrapper>
                </SectionGroup>
              )}
              {isPaymentMethodsAvailable({ organization }) && <SectionSavedPaymentMethods payer={ids} isOwn={isOwn} />}
            </PageBodyScrollView>
          );
        }}
      </PayerLoadGate>
    </>
  );
}
