import { fetchIntegrationsAccountGet } from '@/data/calls/fetchIntegrationsAccountGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import type { PaymentSwitches } from '@/data/records/integrationAccount';
import { useAppDispatch } from '@/data/store/hooks';
import { parseNumberFromString } from '@/data/texts/numbers';
import { getConnectedGateways } from '../rules/isPaymentMethodsAvailable';

/**
 * For the forms in which administrators ask for money: tells whether people can pay a price, as it was typed, in the app.
 * They can where there is nothing to pay, where a gateway is turned on for what is sold, or where it may be put on an
 * invoice. A plan is paid before there are any.
 */
export function useIsPayableOnline(gatewaySwitch: keyof PaymentSwitches): (price: string) => boolean {
  const dispatch = useAppDispatch();
  const { organization } = useOrganizationContext();
  const services = getConnectedGateways(organization).map(({ service }) => service);
  const { response: accounts } = useLatestResponse(
    (question: { organizationId: string; services: typeof services }) =>
      Promise.all(
        question.services.map(
          async (service) => (await dispatch(fetchIntegrationsAccountGet(service)(question))).payload.account,
        ),
      ),
    services.length > 0 ? { organizationId: organization.id, services } : undefined,
  );
  // Nobody is warned before the gateways have told what they are turned on for.
  const isTurnedOn = services.length > 0 && (!accounts || accounts.some((account) => account[gatewaySwitch]));
  const isInvoiced = organization.chargeCardEnabled && gatewaySwitch !== 'chargeCardEnabled';
  return (price) => isTurnedOn || isInvoiced || parseNumberFromString(price) === 0;
}
