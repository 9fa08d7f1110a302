import { EXCEPTION_INVALID_PARAMS, EXCEPTION_USER_NOT_FOUND } from '@/data/api/exceptions';
import type { Company } from '@/data/records/company';
import { createPlanGoodsFields } from '@/data/records/goods';
import { getShownCompanyRefs, getShownMembers } from '@/features/community/rules/shownCompanies';
import {
  assertAdministrator,
  assertAllowed,
  canSeeCommunity,
  findOrganization,
  isAdministrator,
  isCompanyManager,
  isCompanyMember,
  isLocationMember,
  type RequestContext,
} from '../../access';
import type { AddAreaRoutes, Call } from '../../api';
import { assertAdministratorRemains, leaveCompany, leaveLocation } from '../../departures';
import { isBoolean, isFilledTitle, isSingleLineText, isText, parseFields, type Validators } from '../../fields';
import { moveMemberAndNotify } from '../../members';
import { cancelPendingPurchases } from '../../money/refunds';
import { endSubscription } from '../../money/subscriptions';
import { findRecord, isNotDeleted, parseObject, parseString, removeWhere } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import { assertShownValuesUnchanged } from '../../shownValues';
import { serializeMembership } from '../memberships/serialize';
import { findCompany, findNotDeletedCompany, storeFormerManagers } from './access';
import { serializeCompany } from './serialize';

const managerValidators: Validators<Company> = {
  billingAddress: isText,
  email: isSingleLineText,
  ...createPlanGoodsFields((goods) => [`billMembers${goods}`, isBoolean]),
};
const administratorValidators: Validators<Company> = {
  ...managerValidators,
  title: isFilledTitle,
  notes: isText,
  billAutoFinalize: isBoolean,
  billAutoPay: isBoolean,
  altCurrencyRef: isText,
};

export const addRoutes: AddAreaRoutes = ({ get, open, post, put }) => {
  get('/companies/v1.0', (call) => {
    const { organizationRef } = call.query;
    const isOpen = canSeeCommunity(call, organizationRef);
    assertAllowed(isOpen || isLocationMember(call, organizationRef));
    return createCompaniesResponse(
      call,
      (company) => isNotDeleted(company) && (isOpen || isCompanyMember(call, company.id)),
    );
  });

  get('/companies/v1.0/nonmembers', (call) => {
    assertAdministrator(call, call.query.organizationRef);
    return createCompaniesResponse(call, ({ deleteDate }) => !!deleteDate);
  });

  get('/companies/v1.0/my', (call) => ({
    companies: call.data.companies
      .filter(
        (company) =>
          isOwnCompany(call, company) &&
          (!call.query.organizationRef || company.organizationRef === call.query.organizationRef),
      )
      .map((company) => serializeCompany(call, company)),
  }));

  open.get('/companies/v1.1/:companyId', (call) => {
    const company = findCompany(call, call.parameters.companyId);
    assertAllowed(isOwnCompany(call, company) || canSeeCommunity(call, company.organizationRef));
    return createCompanyResponse(call, company);
  });

  post('/companies/v1.0', (call) => {
    const sent = parseObject(call.body.company);
    const organizationRef = findOrganization(call, sent.organizationRef).id;
    assertAdministrator(call, organizationRef);
    if (!isFilledTitle(sent.title)) throw new RequestError(EXCEPTION_INVALID_PARAMS, 'A company needs a name.');
    const company: Company = {
      id: createId(),
      organizationRef,
      title: parseString(sent.title),
      createDate: new Date().toISOString(),
      creditsBalance: 0,
      dayPassesBalance: 0,
    };
    call.data.companies.push(company);
    return createCompanyResponse(call, company);
  });

  put('/companies/v1.0/:companyId', (call) => {
    const company = findCompany(call, call.parameters.companyId);
    const isAdmin = isAdministrator(call, company.organizationRef);
    assertAllowed(isAdmin || isCompanyManager(call, company.id));
    Object.assign(company, parseFields(call.body.company, isAdmin ? administratorValidators : managerValidators));
    return createCompanyResponse(call, company);
  });

  post('/companies/v1.0/:companyId/delete', (call) => {
    const company = findManagedCompany(call);
    const memberships = call.data.memberships.filter(({ companyRef }) => companyRef === company.id);
    assertShownValuesUnchanged(call.body.seen, getShownMembers(memberships.filter(({ type }) => type === 'member')));
    const areMembersLeaving = call.query.deleteMemberships === 'true';
    if (areMembersLeaving) assertAdministratorRemains(call.data, company.organizationRef, memberships);
    cancelPendingPurchases(call.data, { companyRef: company.id });
    storeFormerManagers(call.data, company.id);
    company.deleteDate = new Date().toISOString();
    // Delete invitations to the company, too.
    removeWhere(call.data.membershipRequests, ({ companyRef }) => companyRef === company.id);
    for (const membership of memberships)
      if (areMembersLeaving) leaveLocation(call, membership);
      else leaveCompany(call, membership);
    endSubscription(call.data, company);
    return createCompanyResponse(call, company);
  });

  post('/companies/v1.1/:companyId/restore', (call) => {
    const company = findManagedCompany(call);
    delete company.deleteDate;
    return createCompanyResponse(call, company);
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

function findManagedCompany(call: Call<{ companyId: string }>) {
  const company = findCompany(call, call.parameters.companyId);
  assertAdministrator(call, company.organizationRef);
  return company;
}

/** Includes founders, who only become members once the company's first plan is paid. */
const isOwnCompany = ({ data, viewer }: RequestContext, { id }: Company) =>
  data.memberships.some(({ companyRef, userRef }) => companyRef === id && userRef === viewer?.userRef);

const createCompanyResponse = (call: RequestContext, company: Company) => ({
  company: serializeCompany(call, company),
});

const createCompaniesResponse = (call: Call, isIncluded: (company: Company) => boolean) => ({
  companies: call.data.companies
    .filter((company) => company.organizationRef === call.query.organizationRef && isIncluded(company))
    .map((company) => serializeCompany(call, company)),
});

async function addMembers(call: Call<{ companyId: string }>, membershipIds: unknown[]) {
  const company = findNotDeletedCompany(call, findManagedCompany(call).id);
  const atLocation = call.data.memberships.filter(
    ({ organizationRef, type }) => type === 'member' && organizationRef === company.organizationRef,
  );
  const members = membershipIds.map((id) => findRecord(atLocation, id, EXCEPTION_USER_NOT_FOUND));
  assertShownValuesUnchanged(call.body.seen, getShownCompanyRefs(members));
  await Promise.all(members.map((member) => moveMemberAndNotify(call, member, company.id)));
  return members.map((member) => serializeMembership(call, member));
}
