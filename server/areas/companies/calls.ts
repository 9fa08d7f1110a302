import { EXCEPTION_INVALID_PARAMS, EXCEPTION_USER_NOT_FOUND } from '@/data/api/exceptions';
import type { Company } from '@/data/records/company';
import { coveredFields } from '@/data/records/goods';
import { getSeenCompanies, getSeenMembers } from '@/features/community/rules/seenCompanies';
import {
  type Asking,
  allowAdministrator,
  allowIf,
  canSeeCommunity,
  findOrganization,
  isAdministrator,
  isAtLocation,
  isCompanyManager,
  isInCompany,
} from '../../access';
import type { Area, Call } from '../../api';
import { type Checks, isName, isSwitch, isText, isTitle, readFields } from '../../fields';
import { keepAdministrator, leaveCompany, leaveLocation } from '../../leaving';
import { moveMember } from '../../members';
import { endPurchases } from '../../money/refunds';
import { unsubscribe } from '../../money/subscriptions';
import { findRecord, isCurrent, readObject, readText, removeWhere } from '../../records';
import { Refusal } from '../../refusal';
import { createId } from '../../secrets';
import { checkSeen } from '../../seen';
import { presentMembership } from '../memberships/present';
import { findCompany, findCurrentCompany, keepManagers } from './access';
import { presentCompany } from './present';

const managerChecks: Checks<Company> = {
  billingAddress: isText,
  email: isName,
  ...coveredFields((goods) => [`billMembers${goods}`, isSwitch]),
};
const administratorChecks: Checks<Company> = {
  ...managerChecks,
  title: isTitle,
  notes: isText,
  billAutoFinalize: isSwitch,
  billAutoPay: isSwitch,
  altCurrencyRef: isText,
};

/** The client companies of a location. */
export const calls: Area = ({ get, open, post, put }) => {
  get('/companies/v1.0', (call) => {
    const { organizationRef } = call.query;
    const isOpen = canSeeCommunity(call, organizationRef);
    allowIf(isOpen || isAtLocation(call, organizationRef));
    return list(call, (company) => isCurrent(company) && (isOpen || isInCompany(call, company.id)));
  });

  get('/companies/v1.0/nonmembers', (call) => {
    allowAdministrator(call, call.query.organizationRef);
    return list(call, ({ deleteDate }) => !!deleteDate);
  });

  get('/companies/v1.0/my', (call) => ({
    companies: call.data.companies
      .filter(
        (company) =>
          isOwn(call, company) &&
          (!call.query.organizationRef || company.organizationRef === call.query.organizationRef),
      )
      .map((company) => presentCompany(call, company)),
  }));

  open.get('/companies/v1.1/:companyId', (call) => {
    const company = findCompany(call, call.parameters.companyId);
    allowIf(isOwn(call, company) || canSeeCommunity(call, company.organizationRef));
    return answer(call, company);
  });

  post('/companies/v1.0', (call) => {
    const sent = readObject(call.body.company);
    const organizationRef = findOrganization(call, sent.organizationRef).id;
    allowAdministrator(call, organizationRef);
    if (!isTitle(sent.title)) throw new Refusal(EXCEPTION_INVALID_PARAMS, 'A company needs a name.');
    const company: Company = {
      id: createId(),
      organizationRef,
      title: readText(sent.title),
      createDate: new Date().toISOString(),
      creditsBalance: 0,
      dayPassesBalance: 0,
    };
    call.data.companies.push(company);
    return answer(call, company);
  });

  put('/companies/v1.0/:companyId', (call) => {
    const company = findCompany(call, call.parameters.companyId);
    const isLedByViewer = isAdministrator(call, company.organizationRef);
    allowIf(isLedByViewer || isCompanyManager(call, company.id));
    Object.assign(company, readFields(call.body.company, isLedByViewer ? administratorChecks : managerChecks));
    return answer(call, company);
  });

  post('/companies/v1.0/:companyId/delete', (call) => {
    const company = findLedCompany(call);
    const memberships = call.data.memberships.filter(({ companyRef }) => companyRef === company.id);
    checkSeen(call.body.seen, getSeenMembers(memberships.filter(({ type }) => type === 'member')));
    const areMembersLeaving = call.query.deleteMemberships === 'true';
    if (areMembersLeaving) keepAdministrator(call.data, company.organizationRef, memberships);
    endPurchases(call.data, { companyRef: company.id });
    keepManagers(call.data, company.id);
    company.deleteDate = new Date().toISOString();
    // Whom it has invited would belong to nothing.
    removeWhere(call.data.membershipRequests, ({ companyRef }) => companyRef === company.id);
    for (const membership of memberships)
      if (areMembersLeaving) leaveLocation(call, membership);
      else leaveCompany(call, membership);
    unsubscribe(call.data, company);
    return answer(call, company);
  });

  post('/companies/v1.1/:companyId/restore', (call) => {
    const company = findLedCompany(call);
    delete company.deleteDate;
    return answer(call, company);
  });

  post('/companies/v1.1/:companyId/memberships/:membershipId', async (call) => {
    const [membership] = await addMembers(call, [call.parameters.membershipId]);
    return { membership };
  });

  put('/companies/v1.1/:companyId/memberships', async (call) => {
    const { membershipIds } = call.body;
    return { memberships: await addMembers(call, Array.isArray(membershipIds) ? membershipIds : []) };
  });
};

function findLedCompany(call: Call<{ companyId: string }>) {
  const company = findCompany(call, call.parameters.companyId);
  allowAdministrator(call, company.organizationRef);
  return company;
}

/** Also for whoever founds one with its first plan, and is no member before that is paid. */
const isOwn = ({ data, viewer }: Asking, { id }: Company) =>
  data.memberships.some(({ companyRef, userRef }) => companyRef === id && userRef === viewer?.userRef);

const answer = (call: Asking, company: Company) => ({ company: presentCompany(call, company) });

const list = (call: Call, isAsked: (company: Company) => boolean) => ({
  companies: call.data.companies
    .filter((company) => company.organizationRef === call.query.organizationRef && isAsked(company))
    .map((company) => presentCompany(call, company)),
});

async function addMembers(call: Call<{ companyId: string }>, membershipIds: unknown[]) {
  const company = findCurrentCompany(call, findLedCompany(call).id);
  const atLocation = call.data.memberships.filter(
    ({ organizationRef, type }) => type === 'member' && organizationRef === company.organizationRef,
  );
  const members = membershipIds.map((id) => findRecord(atLocation, id, EXCEPTION_USER_NOT_FOUND));
  checkSeen(call.body.seen, getSeenCompanies(members));
  await Promise.all(members.map((member) => moveMember(call, member, company.id)));
  return members.map((member) => presentMembership(call, member));
}
