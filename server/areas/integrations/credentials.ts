import * as exceptions from '@/data/api/exceptions';
import type { IntegrationService, ServiceWithConnectModal } from '@/data/records/integrationServices';

/** All services reject this value, so that errors can be tested. */
export const REJECTED_VALUE = 'wrong';
/** The Kisi account with this email address requires a two-factor code. */
export const KISI_CODE_EMAIL = 'code@example.com';

/** Exception types by name of the credential. */
type CredentialExceptions = Record<string, string>;

/** The credentials that each service requires, with the exception for an invalid value. */
export const credentialExceptions: Record<ServiceWithConnectModal, CredentialExceptions> & {
  [Service in IntegrationService]?: CredentialExceptions;
} = {
  ARCHILOGIC: {
    secretAccessToken: exceptions.EXCEPTION_ARCHILOGIC_SECRET_ACCESS_TOKEN_INVALID,
    publishableAccessToken: exceptions.EXCEPTION_ARCHILOGIC_PUBLISHABLE_ACCESS_TOKEN_INVALID,
  },
  EZEEP: {
    username: exceptions.EXCEPTION_EZEEP_UNAUTHORIZED,
    password: exceptions.EXCEPTION_EZEEP_UNAUTHORIZED,
  },
  FONDY: {
    merchantId: exceptions.EXCEPTION_INVALID_MERCHANT_ID,
    secretKey: exceptions.EXCEPTION_INVALID_PAYMENT_KEY,
  },
  FREEDOMPAY: {
    countryType: exceptions.EXCEPTION_INVALID_PARAMS,
    merchantId: exceptions.EXCEPTION_INVALID_MERCHANT_ID,
    secretKey: exceptions.EXCEPTION_INVALID_SECRET_KEY,
  },
  IRONWIFI: { apiKey: exceptions.EXCEPTION_UNAUTHORIZED },
  KAKAOPAY: { adminKey: exceptions.EXCEPTION_UNAUTHORIZED, cid: exceptions.EXCEPTION_UNAUTHORIZED },
  KISI: {
    domain: exceptions.EXCEPTION_KISI_UNAUTHORIZED,
    email: exceptions.EXCEPTION_KISI_UNAUTHORIZED,
    password: exceptions.EXCEPTION_KISI_UNAUTHORIZED,
  },
  MERCADOPAGO: { accessToken: exceptions.EXCEPTION_INVALID_ACCESS_TOKEN },
  PAYPAL: { clientId: exceptions.EXCEPTION_UNAUTHORIZED, clientSecret: exceptions.EXCEPTION_UNAUTHORIZED },
  PAYSTACK: { secretKey: exceptions.EXCEPTION_INVALID_SECRET_KEY },
  TAP: { secretKey: exceptions.EXCEPTION_INVALID_SECRET_KEY },
  WAYFORPAY: {
    merchantAccount: exceptions.EXCEPTION_INVALID_MERCHANT_ID,
    merchantSecretKey: exceptions.EXCEPTION_INVALID_SECRET_KEY,
  },
};
