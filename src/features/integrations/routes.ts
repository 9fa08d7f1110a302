import { placeholder } from '@/ui/navigation/placeholder';

export const pages = {
  '/suite/organizations/:organizationId/settings/integrations/archilogic': placeholder(
    'PageOrganizationSettingsIntegrationsArchilogic',
  ),
  '/suite/organizations/:organizationId/settings/integrations/ezeep': placeholder(
    'PageOrganizationSettingsIntegrationsEzeep',
  ),
  '/suite/organizations/:organizationId/settings/integrations/fondy': placeholder(
    'PageOrganizationSettingsIntegrationsFondy',
  ),
  '/suite/organizations/:organizationId/settings/integrations/freedompay': placeholder(
    'PageOrganizationSettingsIntegrationsFreedomPay',
  ),
  '/suite/organizations/:organizationId/settings/integrations/gcal': placeholder(
    'PageOrganizationSettingsIntegrationsGoogleCalendar',
  ),
  '/suite/organizations/:organizationId/settings/integrations/ironwifi': placeholder(
    'PageOrganizationSettingsIntegrationsIronWifi',
  ),
  '/suite/organizations/:organizationId/settings/integrations/kakaopay': placeholder(
    'PageOrganizationSettingsIntegrationsKakaoPay',
  ),
  '/suite/organizations/:organizationId/settings/integrations/kisi': placeholder(
    'PageOrganizationSettingsIntegrationsKisi',
  ),
  '/suite/organizations/:organizationId/settings/integrations/mailchimp': placeholder(
    'PageOrganizationSettingsIntegrationsMailchimp',
  ),
  '/suite/organizations/:organizationId/settings/integrations/mercadopago': placeholder(
    'PageOrganizationSettingsIntegrationsMercadoPago',
  ),
  '/suite/organizations/:organizationId/settings/integrations/paypal': placeholder(
    'PageOrganizationSettingsIntegrationsPayPal',
  ),
  '/suite/organizations/:organizationId/settings/integrations/paystack': placeholder(
    'PageOrganizationSettingsIntegrationsPaystack',
  ),
  '/suite/organizations/:organizationId/settings/integrations/quickbooks-online': placeholder(
    'PageOrganizationSettingsIntegrationsQuickbooksOnline',
  ),
  '/suite/organizations/:organizationId/settings/integrations/saltoks': placeholder(
    'PageOrganizationSettingsIntegrationsSaltoKS',
  ),
  '/suite/organizations/:organizationId/settings/integrations/stripe': placeholder(
    'PageOrganizationSettingsIntegrationsStripe',
  ),
  '/suite/organizations/:organizationId/settings/integrations/tap': placeholder(
    'PageOrganizationSettingsIntegrationsTap',
  ),
  '/suite/organizations/:organizationId/settings/integrations/wayforpay': placeholder(
    'PageOrganizationSettingsIntegrationsWayForPay',
  ),
  '/suite/organizations/:organizationId/settings/integrations/xero': placeholder(
    'PageOrganizationSettingsIntegrationsXero',
  ),
};

export const modals = {
  ModalSettingsIntegrationArchilogicConnect: placeholder('ModalSettingsIntegrationArchilogicConnect'),
  ModalSettingsIntegrationEzeepConnect: placeholder('ModalSettingsIntegrationEzeepConnect'),
  ModalSettingsIntegrationFondyConnect: placeholder('ModalSettingsIntegrationFondyConnect'),
  ModalSettingsIntegrationFreedomPayConnect: placeholder('ModalSettingsIntegrationFreedomPayConnect'),
  ModalSettingsIntegrationIronWifiCaptivePortalConnect: placeholder(
    'ModalSettingsIntegrationIronWifiCaptivePortalConnect',
  ),
  ModalSettingsIntegrationIronWifiCaptivePortalUpdate: placeholder(
    'ModalSettingsIntegrationIronWifiCaptivePortalUpdate',
  ),
  ModalSettingsIntegrationIronWifiConnect: placeholder('ModalSettingsIntegrationIronWifiConnect'),
  ModalSettingsIntegrationKakaoPayConnect: placeholder('ModalSettingsIntegrationKakaoPayConnect'),
  ModalSettingsIntegrationKisiConnect: placeholder('ModalSettingsIntegrationKisiConnect'),
  ModalSettingsIntegrationMercadoPagoConnect: placeholder('ModalSettingsIntegrationMercadoPagoConnect'),
  ModalSettingsIntegrationPayPalConnect: placeholder('ModalSettingsIntegrationPayPalConnect'),
  ModalSettingsIntegrationPaystackConnect: placeholder('ModalSettingsIntegrationPaystackConnect'),
  ModalSettingsIntegrationTapConnect: placeholder('ModalSettingsIntegrationTapConnect'),
  ModalSettingsIntegrationWayForPayConnect: placeholder('ModalSettingsIntegrationWayForPayConnect'),
};
