import * as exceptions from '@/data/api/exceptions';
import type { IntegrationService, ServiceWithConnectModal } from '@/data/records/integrationServices';

/** What every service refuses, so that refusals can be tried out. */
export const REJECTED_VALUE = 'wrong';
/** The address of somebody whose account at Kisi also wants a code. */
export const KISI_CODE_EMAIL = 'code@example.com';

/** By the names of the credentials. */
type RejectionMessages = Record<string, string>;

/** The credentials that a service asks for, with what it says when they are wrong. */
export const credentialErrors: Record<ServiceWithConnectModal, RejectionMessages> & {
  [Service in IntegrationService]?: RejectionMessages;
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
