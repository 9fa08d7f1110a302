import { fetchIntegrationsAccountGet } from '@/data/calls/fetchIntegrationsAccountGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import type { PaymentSwitches } from '@/data/records/integrationAccount';
import { useAppDispatch } from '@/data/store/hooks';
import { parseNumberFromString } from '@/data/texts/numbers';
import { getConnectedGateways } from '../rules/isPaymentMethodsAvailable';

/**
 * Returns a function that checks whether users can pay a typed price in the app. They can if the price is 0, if a
 * gateway is enabled for the item, or if they can pay by invoice. Plans can't be paid by invoice, because they are
 * bought before there is one.
 */
export function useIsPayableOnline(gatewaySwitch: keyof PaymentSwitches): (price: string) => boolean {
  const dispatch = useAppDispatch();
  const { organization } = useOrganizationContext();
  const services = getConnectedGateways(organization).map(({ service }) => service);
  const { response: accounts } = useLatestResponse(
    (request: { organizationId: string; services: typeof services }) =>
      Promise.all(
        request.services.map(
          async (service) => (await dispatch(fetchIntegrationsAccountGet(service)(request))).payload.account,
        ),
      ),
    services.length > 0 ? { organizationId: organization.id, services } : undefined,
  );
  // Don't warn until the settings of the gateways are loaded.
  const isTurnedOn = services.length > 0 && (!accounts || accounts.some((account) => account[gatewaySwitch]));
  const isInvoiced = organization.chargeCardEnabled && gatewaySwitch !== 'chargeCardEnabled';
  return (price) => isTurnedOn || isInvoiced || parseNumberFromString(price) === 0;
}
