import { fetchIntegrationsAccountGet } from '@/data/calls/fetchIntegrationsAccountGet';
import { parseNumberFromString } from '@/data/helpers/numbers';
import { usePlace } from '@/data/hooks/place';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import type { PaymentSwitches } from '@/data/records/integrationAccount';
import { useAppDispatch } from '@/data/store/hooks';
import { getConnectedGateways } from '../rules/isPaymentMethodsAvailable';

/**
 * For the forms in which administrators ask for money: tells whether people can pay a price, as it was typed, in the app.
 * They can where there is nothing to pay, where a gateway is turned on for what is sold, or where it may be put on an
 * invoice. A plan is paid before there are any.
 */
export function useIsPayableOnline(gatewaySwitch: keyof PaymentSwitches): (price: string) => boolean {
  const dispatch = useAppDispatch();
  const { organization } = usePlace();
  const services = getConnectedGateways(organization).map(({ service }) => service);
  const { answer: accounts } = useLatestAnswer(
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
