import { useIntl } from 'react-intl';
import { getLoadErrorText } from '@/data/errors/errors';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { usePageResponse } from '@/data/hooks/usePageResponse';
import { ButtonOutlinedAndroid } from '@/ui/buttons/ButtonOutlinedAndroid';
import { Rows } from '@/ui/rows/Rows';
import { SectionError } from '@/ui/sections/SectionError';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchPaymentMethodsGet, fetchUserPaymentMethodsGet } from '../api/paymentMethods';
import type { PayerIds } from '../frames/PayerLoadGate';
import { ButtonsRowSetupCreate } from './ButtonsRowSetupCreate';
import { ListItemLabelValuePaymentMethod } from './ListItemLabelValuePaymentMethod';
import { PaymentMethodMenu } from './PaymentMethodMenu';
import { useAddPaymentMethod } from './useAddPaymentMethod';
import { usePaymentMethodActions } from './usePaymentMethodActions';

interface SectionSavedPaymentMethodsProps {
  payer: PayerIds;
  /** Whether the payment methods belong to the user, or to the company that they manage. */
  isOwn: boolean;
}

type PaymentMethodsFilters = Pick<SectionSavedPaymentMethodsProps, 'payer'> & {
  organizationRef: string;
  userId?: string;
};

const fetchPaymentMethods = ({ organizationRef, payer, userId }: PaymentMethodsFilters) =>
  userId ? fetchUserPaymentMethodsGet({ organizationRef, userId }) : fetchPaymentMethodsGet(payer);

/** Saved cards and bank accounts of a company or member. Their owners can add, edit and delete them. */
export function SectionSavedPaymentMethods({ payer, isOwn }: SectionSavedPaymentMethodsProps) {
  const intl = useIntl();
  const { organization, userRef } = useOrganizationContext();
  const companyRef = payer.companyRef;
  const { response, error, isLoading, reload } = usePageResponse(fetchPaymentMethods, {
    organizationRef: organization.id,
    payer,
    userId: isOwn && !companyRef ? userRef : undefined,
  });
  const { paymentMethods = [], paymentMethodSetups = [] } = response ?? {};

  const { getItems, hasDefault, offerDefault, remove, removeSetup } = usePaymentMethodActions({
    payer,
    paymentMethods,
    reload,
  });
  const setup = useAddPaymentMethod({
    companyRef,
    onAdded: async () => {
      const latest = await reload();
      if (latest) offerDefault(latest.paymentMethods);
    },
  });

  const header = intl.formatMessage({ defaultMessage: 'Payment Methods' });
  const setups = isOwn ? paymentMethodSetups : [];
  const isEmpty = paymentMethods.length + setups.length === 0;
  if (isLoading && isEmpty) return <SectionGroup header={header} isLoading />;
  if (error && isEmpty)
    return (
      <SectionError
        header={header}
        text={getLoadErrorText(
          error,
          intl,
          intl.formatMessage({ defaultMessage: "Couldn't fetch payment methods. Check internet connection." }),
        )}
        onRetry={reload}
      />
    );
  if (isEmpty && !isOwn)
    return <SectionGroup header={header} footer={intl.formatMessage({ defaultMessage: 'No Payment Methods' })} />;

  const footer = intl.formatMessage({
    defaultMessage:
      'The default payment method is used for invoice charges, automatically by subscription or manually by an administrator.',
  });
  return (
    <SectionGroup header={header} footer={!isEmpty && hasDefault && organization.chargeCardEnabled && footer}>
      <Rows items={paymentMethods}>
        {(paymentMethod) => (
          <ListItemLabelValuePaymentMethod
            paymentMethod={paymentMethod}
            value={paymentMethod.isDefault ? intl.formatMessage({ defaultMessage: 'Default' }) : undefined}
            renderIconCustom={
              isOwn
                ? () => (
                    <PaymentMethodMenu
                      paymentMethod={paymentMethod}
                      items={getItems(paymentMethod)}
                      remove={() => remove(paymentMethod)}
                    />
                  )
                : undefined
            }
          />
        )}
      </Rows>
      <Rows items={setups}>
        {(each) => (
          <ListItemLabelValuePaymentMethod
            paymentMethod={each}
            value={
              each.isActionRequired
                ? intl.formatMessage({ defaultMessage: 'Requires Verification' })
                : intl.formatMessage({ defaultMessage: 'Processing' })
            }
            valueIsRed={each.isActionRequired}
            renderIconCustom={() => (
              <>
                {each.isActionRequired && (
                  <ButtonOutlinedAndroid
                    label={intl.formatMessage({ defaultMessage: 'Verify' })}
                    onTap={() => setup.open(each)}
                  />
                )}
                {each.type === 'stripe' && <PaymentMethodMenu paymentMethod={each} remove={() => removeSetup(each)} />}
              </>
            )}
          />
        )}
      </Rows>
      {isOwn && <ButtonsRowSetupCreate isLoading={setup.isAdding} onAdd={setup.add} />}
    </SectionGroup>
  );
}
