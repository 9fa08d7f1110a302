import { createScreen, type ModalProps } from '@/ui/navigation/createScreen';
import type {
  EditAltCurrencyParameters,
  NewAltCurrencyParameters,
} from './modals/ModalOrganizationAlternativeCurrency';

export const pages = {
  '/suite/organizations/:organizationId/settings/benefits': createScreen(
    () => import('./pages/PageOrganizationSettingsBenefits'),
  ),
  '/suite/organizations/:organizationId/settings/community': createScreen(
    () => import('./pages/PageOrganizationSettingsCommunity'),
  ),
  '/suite/organizations/:organizationId/settings/credits': createScreen(
    () => import('./pages/PageOrganizationSettingsCredits'),
  ),
  '/suite/organizations/:organizationId/settings/desks': createScreen(
    () => import('./pages/PageOrganizationSettingsDesks'),
  ),
  '/suite/organizations/:organizationId/settings/events': createScreen(
    () => import('./pages/PageOrganizationSettingsEvents'),
  ),
  '/suite/organizations/:organizationId/settings/general': createScreen(
    () => import('./pages/PageOrganizationSettingsGeneral'),
  ),
  '/suite/organizations/:organizationId/settings/plans': createScreen(
    () => import('./pages/PageOrganizationSettingsPlans'),
  ),
  '/suite/organizations/:organizationId/settings/rooms': createScreen(
    () => import('./pages/PageOrganizationSettingsRooms'),
  ),
  '/suite/organizations/:organizationId/settings/shop': createScreen(
    () => import('./pages/PageOrganizationSettingsShop'),
  ),
  '/suite/organizations/:organizationId/settings/feed': createScreen(
    () => import('./pages/PageOrganizationSettingsFeed'),
  ),
  '/suite/organizations/:organizationId/settings/support': createScreen(
    () => import('./pages/PageOrganizationSettingsSupport'),
  ),
  '/suite/organizations/:organizationId/settings/visitors': createScreen(
    () => import('./pages/PageOrganizationSettingsVisitors'),
  ),
  '/suite/organizations/:organizationId/settings': createScreen(() => import('./pages/PageOrganizationSettingsMain')),
};

export const modals = {
  ModalOrganizationAlternativeCurrencyAdd: createScreen<ModalProps<NewAltCurrencyParameters>>(
    () => import('./modals/ModalOrganizationAlternativeCurrency'),
  ),
  ModalOrganizationAlternativeCurrencyEdit: createScreen<ModalProps<EditAltCurrencyParameters>>(
    () => import('./modals/ModalOrganizationAlternativeCurrency'),
  ),
};
