import type { FunctionComponent } from 'react';
import { defineMessage, type MessageDescriptor } from 'react-intl';
import { getIntegrationService, type IntegrationService } from '@/data/records/integrationServices';
import type { AppDispatch } from '@/data/store/createStore';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { EzeepIntegration } from './accounts/EzeepIntegration';
import { GatewayIntegration } from './accounts/GatewayIntegration';
import { GoogleIntegration } from './accounts/GoogleIntegration';
import { IronWifiIntegration } from './accounts/IronWifiIntegration';
import type { IntegrationProps } from './accounts/integrationProps';
import { KisiIntegration } from './accounts/KisiIntegration';
import { MailchimpIntegration } from './accounts/MailchimpIntegration';
import { MercadoPagoIntegration } from './accounts/MercadoPagoIntegration';
import { QuickbooksOnlineIntegration } from './accounts/QuickbooksOnlineIntegration';
import { SaltoKSIntegration } from './accounts/SaltoKSIntegration';
import { SectionAccount } from './accounts/SectionAccount';
import { SectionRefunds } from './accounts/SectionRefunds';
import { StripeIntegration } from './accounts/StripeIntegration';
import { XeroIntegration } from './accounts/XeroIntegration';
import { fetchEzeepUserGroupsGet } from './api/fetchEzeepUserGroupsGet';
import { fetchIntegrationsMailchimpListsGet } from './api/fetchIntegrationsMailchimpListsGet';
import { fetchKisiPlacesGet } from './api/fetchKisiPlacesGet';
import { fetchSaltoKSSitesGet } from './api/fetchSaltoKSSitesGet';
import { fetchXeroTenantsGet } from './api/fetchXeroTenantsGet';

/** An item of the service that a location can select, such as a user group. */
interface ServiceOption {
  id: string | number;
  name?: string;
  title?: string;
}

interface ServicePage {
  /** Short name of the service in texts. Defaults to its label. */
  name?: string;
  /** Name in analytics events. Defaults to `name`. */
  eventName?: string;
  introduction: MessageDescriptor;
  /** Icons of the illustration above the introduction. */
  icons: readonly [MaterialIconName, MaterialIconName];
  /** The content of the page once the service is connected. */
  Content: FunctionComponent<IntegrationProps>;
  /** The item that a location selects at the service. */
  choice?: {
    field: 'listId' | 'placeId' | 'siteId' | 'tenantId' | 'userGroupId';
    fetch: (location: { organizationId: string }, dispatch: AppDispatch) => Promise<ServiceOption[]>;
  };
  /** Confirmation text for disconnecting the service, if it has more consequences than usual. */
  confirmation?: MessageDescriptor;
}

/** Hides a key and its length. */
const maskKey = (key: string | undefined) => (isStringTrimmedEmpty(key) ? undefined : '••••••••');

/** The content of the settings pages of third-party services. */
const servicePages: Record<IntegrationService, ServicePage> = {
  FONDY: {
    introduction: defineMessage({
      defaultMessage:
        'Fondy is an online payment gateway available in 39 countries, including the EU states, the UK, Ukraine, Georgia, and Moldova. It supports payment cards, Apple Pay, Google Pay, and many other payment methods. Users can make one-time purchases and securely save their cards for recurring payments.',
    }),
    icons: ['credit-card', 'autorenew'],
    Content: (props) => <GatewayIntegration {...props} label="Merchant ID" value={props.account.merchantId} />,
  },
  FREEDOMPAY: {
    introduction: defineMessage({
      defaultMessage:
        'Freedom Pay is an online payment gateway available in Kazakhstan, Kyrgyzstan, and Uzbekistan. It supports payment cards, Apple Pay, internet banking, cash terminals, and other payment methods depending on the country. Users can make one-time purchases with Freedom Pay.',
    }),
    icons: ['credit-card', 'local-atm'],
    Content: (props) => <GatewayIntegration {...props} label="Merchant ID" value={props.account.merchantId} />,
  },
  KAKAOPAY: {
    introduction: defineMessage({
      defaultMessage:
        'KakaoPay is one of the most popular digital wallets in Korea. It supports credit and debit cards, as well as bank accounts. Users can make one-time purchases with KakaoPay.',
    }),
    icons: ['smartphone', 'account-balance-wallet'],
    Content: (props) => (
      <>
        <GatewayIntegration {...props} label="CID" value={props.account.cid} />
        <SectionRefunds {...props} />
      </>
    ),
  },
  MERCADOPAGO: {
    introduction: defineMessage({
      defaultMessage:
        'Mercado Pago is an online payment gateway available in Argentina, Brasil, Chile, Colombia, México, Perú, and Uruguay. It supports credit and debit cards. Users can make one-time purchases with Mercado Pago.',
    }),
    icons: ['credit-card', 'storefront'],
    Content: MercadoPagoIntegration,
  },
  PAYPAL: {
    introduction: defineMessage({
      defaultMessage:
        'PayPal supports 200+ countries and allows to pay with a credit/debit card without a PayPal account.',
    }),
    icons: ['public', 'credit-card'],
    Content: (props) => <GatewayIntegration {...props} label="Client ID" value={props.account.clientId} />,
  },
  PAYSTACK: {
    introduction: defineMessage({
      defaultMessage:
        "Paystack is an online payment gateway available in Côte d'Ivoire, Egypt, Ghana, Kenya, Nigeria, Rwanda, and South Africa. It enables you to accept payments from users using different payment channels such as: cards, mobile money accounts, QR codes, directly from a bank account or USSD. Users can make one-time purchases with Paystack.",
    }),
    icons: ['qr-code-2', 'smartphone'],
    Content: (props) => <GatewayIntegration {...props} label="Secret Key" value={maskKey(props.account.secretKey)} />,
  },
  STRIPE: {
    introduction: defineMessage({
      defaultMessage:
        'Stripe is an online payments platform available in 47 countries. It supports bank cards and debits, electronic wallets (Apple Pay, Google Pay), and other local payment methods. Users can make one-time purchases and securely save payment methods for auto-invoicing.',
    }),
    icons: ['credit-card', 'account-balance'],
    Content: StripeIntegration,
  },
  TAP: {
    introduction: defineMessage({
      defaultMessage:
        'Tap is an online payment gateway available in the United Arab Emirates, Saudi Arabia, Bahrain, Kuwait, Jordan, Egypt, Qatar, Lebanon, and Oman. It supports Mada, KNET, Fawry, Apple Pay, Visa, Mastercard, Amex, Tabby, and other payment methods. Users can make one-time purchases with Tap.',
    }),
    icons: ['contactless', 'credit-card'],
    Content: (props) => <GatewayIntegration {...props} label="Secret Key" value={maskKey(props.account.secretKey)} />,
  },
  WAYFORPAY: {
    introduction: defineMessage({
      defaultMessage:
        'WayForPay is an online payment gateway available in Ukraine. It supports payment cards, Apple Pay, Google Pay, Privat24, cash terminals, and other popular payment methods. Users can make one-time purchases and securely save their cards for recurring payments.',
    }),
    icons: ['credit-card', 'smartphone'],
    Content: (props) => <GatewayIntegration {...props} label="Merchant Login" value={props.account.merchantAccount} />,
  },
  ARCHILOGIC: {
    introduction: defineMessage({
      defaultMessage:
        'Archilogic is a platform for managing digital twins of spaces, facilitating effortless floor plan digitization, AI-enhanced data analysis, and insightful spatial analytics. The integration enables administrators to visualize desk and office availability while users can view and book available desks through the interactive floor plan.',
    }),
    icons: ['map', 'chair'],
    Content: (props) => (
      <SectionAccount>
        <ListItemLabelValue label="Publishable access token" value={props.account.publishableAccessToken} />
      </SectionAccount>
    ),
  },
  EZEEP: {
    introduction: defineMessage({
      defaultMessage:
        'ezeep is a cloud-based print management solution. You can sync members to a user group on ezeep. This allows to give access to printers the moment members appear in the location.',
    }),
    icons: ['print', 'group'],
    Content: EzeepIntegration,
    choice: { field: 'userGroupId', fetch: fetchEzeepUserGroupsGet },
  },
  GOOGLE: {
    introduction: defineMessage({
      defaultMessage:
        'Google provides Calendar — a time-management and scheduling calendar service. Select a calendar in a certain room settings to sync new and updated bookings into Google Calendar.',
    }),
    name: 'Google',
    icons: ['event', 'meeting-room'],
    Content: GoogleIntegration,
  },
  IRONWIFI: {
    introduction: defineMessage({
      defaultMessage:
        'IronWiFi is a cloud-based authentication platform for wireless and wired networks. This integration ensures a seamless Internet experience for your customers, fully automates Wi-Fi authentication and enhances your network security. You can grant permanent access to administrators and members of any location. In addition, automatic time-based access can be granted to members on a subscription, visitors who check-in at the reception, event attendees, and bookers of rooms and desks. Customers get online in seconds by logging in quickly and securely, no passwords to ask or memorize.',
    }),
    icons: ['wifi', 'devices'],
    Content: IronWifiIntegration,
  },
  KISI: {
    introduction: defineMessage({
      defaultMessage:
        'Kisi is a cloud-based access control solution that brings enterprise-grade security to any size of business. The integration allows you to automate access for users with subscriptions and room or desk bookings. Users can unlock doors quickly and conveniently using this application.',
    }),
    icons: ['lock-open', 'smartphone'],
    Content: KisiIntegration,
    choice: { field: 'placeId', fetch: fetchKisiPlacesGet },
    confirmation: defineMessage({
      defaultMessage:
        'All active plans will be unlinked from {integration} groups. Are you sure you want to disconnect {integration}?',
    }),
  },
  MAILCHIMP: {
    introduction: defineMessage({
      defaultMessage:
        'Mailchimp is an all-in-one marketing platform for growing businesses. You can synchronize members to your Mailchimp audience to send welcome emails or newsletters.',
    }),
    icons: ['mail', 'group'],
    Content: MailchimpIntegration,
    choice: {
      field: 'listId',
      fetch: async (location, dispatch) => (await dispatch(fetchIntegrationsMailchimpListsGet(location))).payload.lists,
    },
  },
  QUICKBOOKS_ONLINE: {
    introduction: defineMessage({
      defaultMessage:
        'QuickBooks Online is a cloud-based accounting software platform designed for small and medium-sized businesses. You can sync invoices and receipts to QuickBooks Online automatically for seamless accounting of your revenue.',
    }),
    icons: ['receipt-long', 'calculate'],
    Content: QuickbooksOnlineIntegration,
  },
  SALTOKS: {
    introduction: defineMessage({
      defaultMessage:
        'SALTO KS is the cloud-based access control solution for any company type or size. The integration allows you to automate access for users with subscriptions and room or desk bookings.',
    }),
    eventName: 'SaltoKS',
    icons: ['key', 'door-front'],
    Content: SaltoKSIntegration,
    choice: { field: 'siteId', fetch: fetchSaltoKSSitesGet },
  },
  XERO: {
    introduction: defineMessage({
      defaultMessage:
        'Xero is a cloud-based accounting software platform designed for small and medium-sized businesses. You can sync invoices and receipts to Xero automatically for seamless accounting of your revenue.',
    }),
    icons: ['receipt-long', 'query-stats'],
    Content: XeroIntegration,
    choice: { field: 'tenantId', fetch: fetchXeroTenantsGet },
  },
};

export function getServicePage(service: IntegrationService) {
  const { name = getIntegrationService(service).label, eventName = name, ...page } = servicePages[service];
  return { ...page, name, eventName };
}
