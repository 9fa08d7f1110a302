import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import { alertError, alertSuccess, getAlertErrorOptions } from '@/data/errors/errors';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { PaymentMethodSetup } from '@/data/records/paymentMethod';
import { useSelectorNetworkPaymentUrl } from '@/data/selectors/network';
import { notificationAsyncSuccess } from '@/platform/haptics';
import { fetchSetupCreate } from '../api/paymentMethods';
import { windowOpenPayment } from '../checkout/windowOpenPayment';
import { getSetupUrlByPaymentMethodType } from '../rules/paymentPages';

/** Delay before the list is refetched, because providers notify the server of a new payment method a little later. */
const PROVIDER_DELAY = 1000;

/** Adds payment methods on the pages of providers. Calls `onAdded` afterwards, unless the screen has closed. */
export function useAddPaymentMethod({ companyRef, onAdded }: { companyRef?: string; onAdded: () => void }) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const networkPaymentUrl = useSelectorNetworkPaymentUrl();
  const [additions, setAdditions] = useState(0);

  const notifyAdded = useEffectEvent(onAdded);
  useEffect(() => {
    if (additions === 0) return;
    const timer = setTimeout(notifyAdded, PROVIDER_DELAY);
    return () => clearTimeout(timer);
  }, [additions]);

  const open = async ({ id, type }: Pick<PaymentMethodSetup, 'id' | 'type'>) => {
    const result = await windowOpenPayment(getSetupUrlByPaymentMethodType(intl, id, type, networkPaymentUrl) ?? '');
    if (!result) return;
    if (result.status === 'failure') return alertError(getAlertErrorOptions(undefined, intl));
    notificationAsyncSuccess();
    alertSuccess({
      text: intl.formatMessage({ defaultMessage: 'Success. The payment method will appear momentarily.' }),
    });
    setAdditions((count) => count + 1);
  };

  const { submit: add, isSubmitting: isAdding } = useSubmit(async (type: string) => {
    const { paymentMethodSetupId } = await fetchSetupCreate({ type, companyRef, organizationRef: organization.id });
    open({ id: paymentMethodSetupId, type });
  });
  return { add, isAdding, open };
}
