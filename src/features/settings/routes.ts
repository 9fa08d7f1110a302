import { type ModalProps, screen } from '@/ui/navigation/screen';
import type {
  AltCurrencyAddParameters,
  AltCurrencyEditParameters,
} from './modals/ModalOrganizationAlternativeCurrency';

export const pages = {
  '/suite/organizations/:organizationId/settings/benefits': screen(
    () => import('./pages/PageOrganizationSettingsBenefits'),
  ),
  '/suite/organizations/:organizationId/settings/community': screen(
    () => import('./pages/PageOrganizationSettingsCommunity'),
  ),
  '/suite/organizations/:organizationId/settings/credits': screen(
    () => import('./pages/PageOrganizationSettingsCredits'),
  ),
  '/suite/organizations/:organizationId/settings/desks': screen(() => import('./pages/PageOrganizationSettingsDesks')),
  '/suite/organizations/:organizationId/settings/events': screen(
    () => import('./pages/PageOrganizationSettingsEvents'),
  ),
  '/suite/organizations/:organizationId/settings/general': screen(
    () => import('./pages/PageOrganizationSettingsGeneral'),
  ),
  '/suite/organizations/:organizationId/settings/plans': screen(() => import('./pages/PageOrganizationSettingsPlans')),
  '/suite/organizations/:organizationId/settings/rooms': screen(() => import('./pages/PageOrganizationSettingsRooms')),
  '/suite/organizations/:organizationId/settings/shop': screen(() => import('./pages/PageOrganizationSettingsShop')),
  '/suite/organizations/:organizationId/settings/feed': screen(() => import('./pages/PageOrganizationSettingsFeed')),
  '/suite/organizations/:organizationId/settings/support': screen(
    () => import('./pages/PageOrganizationSettingsSupport'),
  ),
  '/suite/organizations/:organizationId/settings/visitors': screen(
    () => import('./pages/PageOrganizationSettingsVisitors'),
  ),
  '/suite/organizations/:organizationId/settings': screen(() => import('./pages/PageOrganizationSettingsMain')),
};

export const modals = {
  ModalOrganizationAlternativeCurrencyAdd: screen<ModalProps<AltCurrencyAddParameters>>(
    () => import('./modals/ModalOrganizationAlternativeCurrency'),
  ),
  ModalOrganizationAlternativeCurrencyEdit: screen<ModalProps<AltCurrencyEditParameters>>(
    () => import('./modals/ModalOrganizationAlternativeCurrency'),
  ),
};
