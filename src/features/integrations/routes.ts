import { type ConnectModal, getService, INTEGRATION_SERVICES } from '@/data/records/integrationServices';
import { getIntegrationPage } from '@/ui/navigation/pages';
import { type ModalProps, type Screen, screen } from '@/ui/navigation/screen';
import type { ConnectParameters } from './modals/ModalSettingsIntegrationConnect';

type IntegrationPage = ReturnType<typeof getIntegrationPage>;

export const pages = Object.fromEntries(
  INTEGRATION_SERVICES.map((service) => [
    getIntegrationPage(service),
    screen(() => import('./pages/PageOrganizationSettingsIntegrations')),
  ]),
) as Record<IntegrationPage, Screen<unknown>>;

const connectModals = Object.fromEntries(
  INTEGRATION_SERVICES.flatMap((service) => getService(service).connectModal ?? []).map((modal) => [
    modal,
    screen<ModalProps<ConnectParameters>>(() => import('./modals/ModalSettingsIntegrationConnect')),
  ]),
) as Record<ConnectModal, Screen<ModalProps<ConnectParameters>>>;

export const modals = {
  ...connectModals,
  ModalSettingsIntegrationIronWifiCaptivePortalConnect: screen(
    () => import('./modals/ModalSettingsIntegrationIronWifiCaptivePortalConnect'),
  ),
  ModalSettingsIntegrationIronWifiCaptivePortalUpdate: screen(
    () => import('./modals/ModalSettingsIntegrationIronWifiCaptivePortalUpdate'),
  ),
};
