import { defineMessage, type MessageDescriptor } from 'react-intl';
import type { ConnectModal } from '@/data/records/integrationServices';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';

/** A credential that is needed to connect a service, such as an API key. */
export interface CredentialField {
  /** Field name in the request. */
  name: string;
  /** A string if the service's own term is used in all languages, otherwise a message. */
  label: string | MessageDescriptor;
  isHidden?: true;
  /** Whether to hide the asterisk of a required field. */
  isUnmarked?: true;
  textHelper?: MessageDescriptor;
  iconLeftNameAndroid?: MaterialIconName;
}

export interface ConnectFormDefinition {
  credentials: CredentialField[];
  /** URL of the service's documentation. */
  helpAddress?: string;
  /** An additional field, for which the user selects a value. */
  choice?: 'countryType' | 'currencyCode';
  /** Whether the fields are a username and password, which share a section without an explanation. */
  isLogin?: true;
  /** Whether the keyboard stays closed until the user taps a field. */
  isOpenedWithoutFocus?: true;
  /** Error message for empty fields, if the default one doesn't fit. */
  textError?: MessageDescriptor;
}

const passwordField: CredentialField = {
  name: 'password',
  label: defineMessage({ defaultMessage: 'Password' }),
  iconLeftNameAndroid: 'vpn-key',
  isHidden: true,
  isUnmarked: true,
};
const kisiErrorText = defineMessage({ defaultMessage: 'Type a valid {label}.' });
const secretKeyHelperText = defineMessage({ defaultMessage: 'Secret Key is required to identify your account.' });

/** The forms of the connect dialogs, by the route names of the modals. */
export const connectForms: Record<ConnectModal, ConnectFormDefinition> = {
  ModalSettingsIntegrationArchilogicConnect: {
    helpAddress: 'https://developers.archilogic.com/access-tokens.html',
    credentials: [
      {
        name: 'secretAccessToken',
        label: 'Secret access token',
        isHidden: true,
        textHelper: defineMessage({ defaultMessage: 'Secret access token is required to use the Archilogic API.' }),
      },
      {
        name: 'publishableAccessToken',
        label: 'Publishable access token',
        isHidden: true,
        textHelper: defineMessage({
          defaultMessage: 'Publishable access token is required to access your floor plans.',
        }),
      },
    ],
  },
  ModalSettingsIntegrationEzeepConnect: {
    isLogin: true,
    credentials: [
      {
        name: 'username',
        label: defineMessage({ defaultMessage: 'Username' }),
        iconLeftNameAndroid: 'account-box',
        isUnmarked: true,
      },
      passwordField,
    ],
  },
  ModalSettingsIntegrationFondyConnect: {
    credentials: [
      {
        name: 'merchantId',
        label: 'Merchant ID',
        textHelper: defineMessage({
          defaultMessage: 'Merchant ID identifies your account. Find it in your Fondy store settings.',
        }),
      },
      {
        name: 'secretKey',
        label: 'Payment Key',
        isHidden: true,
        textHelper: defineMessage({
          defaultMessage: 'Payment Key is required to sign API requests. Find it in your Fondy store settings.',
        }),
      },
    ],
  },
  ModalSettingsIntegrationFreedomPayConnect: {
    choice: 'countryType',
    credentials: [
      {
        name: 'merchantId',
        label: 'Merchant ID',
        textHelper: defineMessage({
          defaultMessage: 'Merchant ID identifies your account. Find it in your Freedom Pay store settings.',
        }),
      },
      {
        name: 'secretKey',
        label: 'Secret Key',
        isHidden: true,
        textHelper: defineMessage({
          defaultMessage:
            'Secret Key (for receiving payments) is required to sign API requests. Find it in your Freedom Pay store settings.',
        }),
      },
    ],
  },
  ModalSettingsIntegrationIronWifiConnect: {
    helpAddress: 'https://help.ironwifi.com/api/authentication',
    credentials: [
      {
        name: 'apiKey',
        label: 'API Key',
        isHidden: true,
        textHelper: defineMessage({ defaultMessage: 'Application Key is required to access IronWiFi API.' }),
      },
    ],
  },
  ModalSettingsIntegrationKakaoPayConnect: {
    credentials: [
      {
        name: 'adminKey',
        label: 'Admin Key',
        isHidden: true,
        textHelper: defineMessage({
          defaultMessage: 'Admin Key is required to call KakaoPay APIs. Get it in your Kakao Developers account.',
        }),
      },
      {
        name: 'cid',
        label: 'CID',
        textHelper: defineMessage({
          defaultMessage: 'CID is your 10-digit merchant code issued when you sign up for KakaoPay.',
        }),
      },
    ],
  },
  ModalSettingsIntegrationKisiConnect: {
    isLogin: true,
    isOpenedWithoutFocus: true,
    textError: kisiErrorText,
    credentials: [
      { name: 'domain', label: defineMessage({ defaultMessage: 'Domain' }), isUnmarked: true },
      { name: 'email', label: defineMessage({ defaultMessage: 'Email' }), iconLeftNameAndroid: 'email' },
      passwordField,
    ],
  },
  ModalSettingsIntegrationMercadoPagoConnect: {
    choice: 'currencyCode',
    isOpenedWithoutFocus: true,
    helpAddress: 'https://www.mercadopago.com.ar/developers/en/docs/your-integrations/credentials',
    credentials: [
      {
        name: 'accessToken',
        label: 'Access token',
        isHidden: true,
        textHelper: defineMessage({ defaultMessage: "Application's private key is used to generate payments." }),
      },
    ],
  },
  ModalSettingsIntegrationPayPalConnect: {
    helpAddress: 'https://developer.paypal.com/api/rest/#link-getcredentials',
    credentials: [
      {
        name: 'clientId',
        label: 'Client ID',
        textHelper: defineMessage({ defaultMessage: 'Client ID is required to identify your account.' }),
      },
      {
        name: 'clientSecret',
        label: 'Secret',
        isHidden: true,
        textHelper: defineMessage({ defaultMessage: 'Secret is required to sign API requests.' }),
      },
    ],
  },
  ModalSettingsIntegrationPaystackConnect: {
    helpAddress: 'https://paystack.com/docs/api/authentication/',
    credentials: [{ name: 'secretKey', label: 'Secret Key', isHidden: true, textHelper: secretKeyHelperText }],
  },
  ModalSettingsIntegrationTapConnect: {
    helpAddress: 'https://developers.tap.company/reference/api-endpoint#api-credentials',
    credentials: [{ name: 'secretKey', label: 'Secret Key', isHidden: true, textHelper: secretKeyHelperText }],
  },
  ModalSettingsIntegrationWayForPayConnect: {
    helpAddress: 'https://help.wayforpay.com/uk/view/1737806',
    credentials: [
      {
        name: 'merchantAccount',
        label: 'Merchant Login',
        textHelper: defineMessage({ defaultMessage: 'Merchant Login is required to identify your account.' }),
      },
      {
        name: 'merchantSecretKey',
        label: 'Merchant Secret Key',
        isHidden: true,
        textHelper: defineMessage({ defaultMessage: 'Merchant Secret Key is required to sign API requests.' }),
      },
    ],
  },
};

/** The second step for Kisi accounts with two-factor authentication. */
export const kisiCodeForm: ConnectFormDefinition = {
  textError: kisiErrorText,
  credentials: [
    {
      name: 'code',
      label: defineMessage({ defaultMessage: 'Code' }),
      isHidden: true,
      isUnmarked: true,
      textHelper: defineMessage({ defaultMessage: "Kisi's two-factor authentication code for extra security." }),
    },
  ],
};
