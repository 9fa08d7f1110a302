import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { usePlace } from '@/data/hooks/place';
import { ButtonExternalWrapper } from '@/ui/buttons/ButtonExternalWrapper';
import { ButtonFilledTonalAndroid } from '@/ui/buttons/ButtonFilledTonalAndroid';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { openURLEmbedded } from '@/ui/navigation/openURL';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { type Owner, PayerLadder } from '../frames/PayerLadder';
import { isPaymentMethodsAvailable } from '../rules/isPaymentMethodsAvailable';
import { SectionKeptPaymentMethods } from '../sections/SectionKeptPaymentMethods';
import { SectionTransactions } from '../sections/SectionTransactions';

/** What somebody has paid, and the cards and bank accounts that they keep. Administrators only read of others. */
export default function PagePayments({ owner }: { owner: Owner }) {
  const intl = useIntl();
  const { organization } = usePlace();
  const isOwn = owner === 'own' || owner === 'ownCompany';

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Payments' })} />
      <PayerLadder owner={owner} topic="payments">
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
              {isPaymentMethodsAvailable({ organization }) && <SectionKeptPaymentMethods payer={ids} isOwn={isOwn} />}
            </PageBodyScrollView>
          );
        }}
      </PayerLadder>
    </>
  );
}
