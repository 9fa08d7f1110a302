import { type ConnectModal, getIntegrationService, INTEGRATION_SERVICES } from '@/data/records/integrationServices';
import { createScreen, type ModalProps, type ScreenDefinition } from '@/ui/navigation/createScreen';
import { getIntegrationPage } from '@/ui/navigation/pages';
import type { ConnectParameters } from './modals/ModalSettingsIntegrationConnect';

type IntegrationPage = ReturnType<typeof getIntegrationPage>;

export const pages = Object.fromEntries(
  INTEGRATION_SERVICES.map((service) => [
    getIntegrationPage(service),
    createScreen(() => import('./pages/PageOrganizationSettingsIntegrations')),
  ]),
) as Record<IntegrationPage, ScreenDefinition<unknown>>;

const connectModals = Object.fromEntries(
  INTEGRATION_SERVICES.flatMap((service) => getIntegrationService(service).connectModal ?? []).map((modal) => [
    modal,
    createScreen<ModalProps<ConnectParameters>>(() => import('./modals/ModalSettingsIntegrationConnect')),
  ]),
) as Record<ConnectModal, ScreenDefinition<ModalProps<ConnectParameters>>>;

export const modals = {
  ...connectModals,
  ModalSettingsIntegrationIronWifiCaptivePortalConnect: createScreen(
    () => import('./modals/ModalSettingsIntegrationIronWifiCaptivePortalConnect'),
  ),
  ModalSettingsIntegrationIronWifiCaptivePortalUpdate: createScreen(
    () => import('./modals/ModalSettingsIntegrationIronWifiCaptivePortalUpdate'),
  ),
};
