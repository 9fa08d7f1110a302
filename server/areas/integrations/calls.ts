import * as exceptions from '@/data/api/exceptions';
import { MINUTE } from '@/data/helpers/durations';
import { isStringFilled } from '@/data/helpers/validation';
import {
  INTEGRATION_CONNECTION_STATUS_CONNECTED,
  INTEGRATION_CONNECTION_STATUS_INCOMPLETE,
  INTEGRATION_SYNC_STATUS_DISABLED,
  INTEGRATION_SYNC_STATUS_PENDING,
  INTEGRATION_SYNC_STATUS_SUCCESS,
} from '@/data/records/integration';
import { getService, INTEGRATION_SERVICES, type IntegrationService } from '@/data/records/integrationServices';
import type { Organization } from '@/data/records/organization';
import { allowAdministrator, findOrganization } from '../../access';
import type { Area, Call } from '../../api';
import { connect, disconnect, findAccount, presentAccount } from '../../integrationAccounts';
import { readObject, readText } from '../../records';
import { Refusal } from '../../refusal';
import { redeemToken } from '../../secrets';
import { credentialRefusals, KISI_CODE_EMAIL, WRONG } from './credentials';
import { serviceLists } from './data';
import { optionChecks, switchChecks } from './options';
import { addPortalCalls } from './portals';

/** How long it takes to copy all members to a service. */
const SYNC_TIME = MINUTE / 6;

/** The outside services of a location: only its administrators connect, change and disconnect them. */
export const calls: Area = (api) => {
  const { get, post, put, patch, delete: remove, catchUp } = api;

  for (const service of INTEGRATION_SERVICES) {
    const { connectModal, stem } = getService(service);
    const path = `/integrations/${stem}/v1.0`;

    get(`${path}/account`, (call) => presentAccount(call.data, findOwn(call, call.query.organizationRef), service));

    remove(`${path}/account`, (call) => {
      disconnect(call.data, findOwn(call, call.query.organizationRef), service);
    });

    if (connectModal)
      post(`${path}/login`, (call) => {
        const organization = findOwn(call, call.body.organizationId);
        const sent = getService(service).hasLogin ? call.body : readObject(call.body.account);
        connect(call.data, organization, service, readCredentials(service, sent));
        return presentAccount(call.data, organization, service);
      });
    else
      post(`${path}/${service === 'STRIPE' ? 'login' : 'account'}`, (call) => {
        const organization = findOwn(call, call.body.organizationId);
        const [owner, answer] = redeemToken(call.data, 'service', call.body.credentials)?.split(' ') ?? [];
        if (owner !== service) throw new Refusal(exceptions.EXCEPTION_UNAUTHORIZED, 'These credentials are not valid.');
        connect(call.data, organization, service, {
          connectionStatus:
            answer === 'part' ? INTEGRATION_CONNECTION_STATUS_INCOMPLETE : INTEGRATION_CONNECTION_STATUS_CONNECTED,
        });
        return presentAccount(call.data, organization, service);
      });

    const checkSwitch = switchChecks[service];
    if (checkSwitch)
      patch(`${path}/account`, (call) => {
        const account = findOwnAccount(call, service);
        const changes = readObject(call.body.account);
        for (const [name, value] of Object.entries(changes))
          if (!checkSwitch(name, account) || typeof value !== 'boolean') throw refuse(`"${name}" can't be set.`);
        Object.assign(account, changes);
      });

    const checks = optionChecks[service];
    if (checks)
      put(`${path}/account`, (call) => {
        const account = findOwnAccount(call, service);
        const organization = findOwn(call, call.body.organizationId);
        const sent = service === 'GOOGLE' ? readObject(call.body.account) : call.body;
        const changes = Object.entries(sent).filter(([name]) => Object.hasOwn(checks, name));
        for (const [name, value] of changes) if (!checks[name]?.(value)) throw refuse(`"${name}" doesn't fit.`);

        const { kisiAccessVisibilityType, ...options } = Object.fromEntries(changes);
        const wasSynced = account.syncEnabled;
        Object.assign(account, options);
        if (kisiAccessVisibilityType) Object.assign(organization, { kisiAccessVisibilityType });
        if (account.syncEnabled !== wasSynced) {
          account.syncEndDate = account.syncEnabled ? Date.now() + SYNC_TIME : undefined;
          const status = account.syncEnabled ? INTEGRATION_SYNC_STATUS_PENDING : INTEGRATION_SYNC_STATUS_DISABLED;
          setSyncStatus(organization, service, status);
        }
        return presentAccount(call.data, organization, service);
      });
  }

  catchUp(({ integrationAccounts, organizations }) => {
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

  const addList = (path: string, name: keyof typeof serviceLists) =>
    get(path, (call) => {
      findOwn(call, call.query.organizationRef);
      return { [name]: serviceLists[name] };
    });
  addList('/integrations/ezeep/v1.0/user_groups', 'userGroups');
  addList('/integrations/kisi/v1.0/places', 'places');
  addList('/integrations/mailchimp/v1.0/lists', 'lists');
  addList('/integrations/saltoks/v1.0/sites', 'sites');
  addList('/integrations/xero/v1.0/tenants', 'tenants');

  addPortalCalls(api);
};

const refuse = (message: string) => new Refusal(exceptions.EXCEPTION_INVALID_PARAMS, message);

function findOwn(call: Call, organizationRef: unknown): Organization {
  const organization = findOrganization(call, organizationRef);
  allowAdministrator(call, organization.id);
  return organization;
}

function findOwnAccount(call: Call, service: IntegrationService) {
  const account = findAccount(call.data, findOwn(call, call.body.organizationId), service);
  if (!account) throw refuse('The service is not connected.');
  return account;
}

function setSyncStatus(organization: Organization, service: IntegrationService, status: string) {
  Object.assign(organization, service === 'EZEEP' ? { ezeepSyncStatus: status } : { mailchimpSyncStatus: status });
}

/** Any credentials will do but wrong ones. What may be known of them is kept; keys and passwords are not. */
function readCredentials(service: IntegrationService, sent: Record<string, unknown>) {
  const refusals = credentialRefusals[service] ?? {};
  for (const [name, type] of Object.entries(refusals)) {
    const value = readText(sent[name]);
    if (!isStringFilled(value)) throw refuse(`"${name}" is missing.`);
    // Never a 401: that would sign the administrator out of the app.
    if (value === WRONG) throw new Refusal(type, '');
  }
  if (service === 'KISI' && sent.email === KISI_CODE_EMAIL) {
    if (!sent.code) throw new Refusal(exceptions.EXCEPTION_KISI_LOGIN_2FA_REQUIRED, 'Type the code.');
    if (sent.code === WRONG) throw new Refusal(exceptions.EXCEPTION_KISI_UNAUTHORIZED, 'The code is wrong.');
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
  return Object.fromEntries(open.flatMap((name) => (name in sent ? [[name, readText(sent[name])]] : [])));
}
