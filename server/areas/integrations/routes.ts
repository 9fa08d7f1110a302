import * as exceptions from '@/data/api/exceptions';
import { MINUTE } from '@/data/dates/durations';
import { isStringFilled } from '@/data/forms/validation';
import {
  INTEGRATION_CONNECTION_STATUS_CONNECTED,
  INTEGRATION_CONNECTION_STATUS_INCOMPLETE,
  INTEGRATION_SYNC_STATUS_DISABLED,
  INTEGRATION_SYNC_STATUS_PENDING,
  INTEGRATION_SYNC_STATUS_SUCCESS,
} from '@/data/records/integration';
import {
  getIntegrationService,
  INTEGRATION_SERVICES,
  type IntegrationService,
} from '@/data/records/integrationServices';
import type { Organization } from '@/data/records/organization';
import { assertAdministrator, findOrganization } from '../../access';
import type { AddAreaRoutes, Call } from '../../api';
import {
  connect,
  disconnectIntegration,
  findIntegrationAccount,
  serializeIntegrationAccount,
} from '../../integrationAccounts';
import { parseObject, parseString } from '../../records';
import { RequestError } from '../../requestError';
import { redeemToken } from '../../secrets';
import { credentialExceptions, KISI_CODE_EMAIL, REJECTED_VALUE } from './credentials';
import { serviceChoices } from './data';
import { optionValidators, switchValidators } from './options';
import { addPortalRoutes } from './portals';

/** How long it takes to sync all members to a service. */
const SYNC_DURATION = MINUTE / 6;

/** Integrations with external services. Only administrators of the location can view and change them. */
export const addRoutes: AddAreaRoutes = (api) => {
  const { get, post, put, patch, delete: remove, scheduleUpdate } = api;

  for (const service of INTEGRATION_SERVICES) {
    const { connectModal, apiName } = getIntegrationService(service);
    const path = `/integrations/${apiName}/v1.0`;

    get(`${path}/account`, (call) =>
      serializeIntegrationAccount(call.data, findAdministeredLocation(call, call.query.organizationRef), service),
    );

    remove(`${path}/account`, (call) => {
      disconnectIntegration(call.data, findAdministeredLocation(call, call.query.organizationRef), service);
    });

    if (connectModal)
      post(`${path}/login`, (call) => {
        const organization = findAdministeredLocation(call, call.body.organizationId);
        const sent = getIntegrationService(service).hasLogin ? call.body : parseObject(call.body.account);
        connect(call.data, organization, service, parseCredentials(service, sent));
        return serializeIntegrationAccount(call.data, organization, service);
      });
    else
      post(`${path}/${service === 'STRIPE' ? 'login' : 'account'}`, (call) => {
        const organization = findAdministeredLocation(call, call.body.organizationId);
        const [owner, response] = redeemToken(call.data, 'service', call.body.credentials)?.split(' ') ?? [];
        if (owner !== service)
          throw new RequestError(exceptions.EXCEPTION_UNAUTHORIZED, 'These credentials are not valid.');
        connect(call.data, organization, service, {
          connectionStatus:
            response === 'part' ? INTEGRATION_CONNECTION_STATUS_INCOMPLETE : INTEGRATION_CONNECTION_STATUS_CONNECTED,
        });
        return serializeIntegrationAccount(call.data, organization, service);
      });

    const checkSwitch = switchValidators[service];
    if (checkSwitch)
      patch(`${path}/account`, (call) => {
        const account = findAdministeredAccount(call, service);
        const changes = parseObject(call.body.account);
        for (const [name, value] of Object.entries(changes))
          if (!checkSwitch(name, account) || typeof value !== 'boolean')
            throw createInvalidParamsError(`"${name}" can't be set.`);
        Object.assign(account, changes);
      });

    const validators = optionValidators[service];
    if (validators)
      put(`${path}/account`, (call) => {
        const account = findAdministeredAccount(call, service);
        const organization = findAdministeredLocation(call, call.body.organizationId);
        const sent = service === 'GOOGLE' ? parseObject(call.body.account) : call.body;
        const changes = Object.entries(sent).filter(([name]) => Object.hasOwn(validators, name));
        for (const [name, value] of changes)
          if (!validators[name]?.(value)) throw createInvalidParamsError(`"${name}" doesn't fit.`);

        const { kisiAccessVisibilityType, ...options } = Object.fromEntries(changes);
        const wasSynced = account.syncEnabled;
        Object.assign(account, options);
        if (kisiAccessVisibilityType) Object.assign(organization, { kisiAccessVisibilityType });
        if (account.syncEnabled !== wasSynced) {
          account.syncEndDate = account.syncEnabled ? Date.now() + SYNC_DURATION : undefined;
          const status = account.syncEnabled ? INTEGRATION_SYNC_STATUS_PENDING : INTEGRATION_SYNC_STATUS_DISABLED;
          setSyncStatus(organization, service, status);
        }
        return serializeIntegrationAccount(call.data, organization, service);
      });
  }

  scheduleUpdate(({ integrationAccounts, organizations }) => {
    for (const { account, organizationRef, service } of integrationAccounts) {
      const organization = organizations.find(({ id }) => id === organizationRef);
      if (!organization || !account.syncEndDate || account.syncEndDate > Date.now()) continue;
      Object.assign(account, {
        lastSyncDate: new Date(account.syncEndDate).toISOString(),
        lastSyncError: undefined,
        syncEndDate: undefined,
      });
      setSyncStatus(organization, service, INTEGRATION_SYNC_STATUS_SUCCESS);
    }
  });

  const addList = (path: string, name: keyof typeof serviceChoices) =>
    get(path, (call) => {
      findAdministeredLocation(call, call.query.organizationRef);
      return { [name]: serviceChoices[name] };
    });
  addList('/integrations/ezeep/v1.0/user_groups', 'userGroups');
  addList('/integrations/kisi/v1.0/places', 'places');
  addList('/integrations/mailchimp/v1.0/lists', 'lists');
  addList('/integrations/saltoks/v1.0/sites', 'sites');
  addList('/integrations/xero/v1.0/tenants', 'tenants');

  addPortalRoutes(api);
};

const createInvalidParamsError = (message: string) => new RequestError(exceptions.EXCEPTION_INVALID_PARAMS, message);

function findAdministeredLocation(call: Call, organizationRef: unknown): Organization {
  const organization = findOrganization(call, organizationRef);
  assertAdministrator(call, organization.id);
  return organization;
}

function findAdministeredAccount(call: Call, service: IntegrationService) {
  const account = findIntegrationAccount(call.data, findAdministeredLocation(call, call.body.organizationId), service);
  if (!account) throw createInvalidParamsError('The service is not connected.');
  return account;
}

function setSyncStatus(organization: Organization, service: IntegrationService, status: string) {
  Object.assign(organization, service === 'EZEEP' ? { ezeepSyncStatus: status } : { mailchimpSyncStatus: status });
}

/** Accepts any credentials except `REJECTED_VALUE`. Returns the fields to store, without keys and passwords. */
function parseCredentials(service: IntegrationService, sent: Record<string, unknown>) {
  const exceptionTypes = credentialExceptions[service] ?? {};
  for (const [name, type] of Object.entries(exceptionTypes)) {
    const value = parseString(sent[name]);
    if (!isStringFilled(value)) throw createInvalidParamsError(`"${name}" is missing.`);
    // Don't respond with status 401, because that signs the administrator out of the app.
    if (value === REJECTED_VALUE) throw new RequestError(type, '');
  }
  if (service === 'KISI' && sent.email === KISI_CODE_EMAIL) {
    if (!sent.code) throw new RequestError(exceptions.EXCEPTION_KISI_LOGIN_2FA_REQUIRED, 'Type the code.');
    if (sent.code === REJECTED_VALUE)
      throw new RequestError(exceptions.EXCEPTION_KISI_UNAUTHORIZED, 'The code is wrong.');
  }
  const open = [
    'merchantId',
    'cid',
    'currencyCode',
    'clientId',
    'merchantAccount',
    'publishableAccessToken',
    'username',
  ];
  return Object.fromEntries(open.flatMap((name) => (name in sent ? [[name, parseString(sent[name])]] : [])));
}
