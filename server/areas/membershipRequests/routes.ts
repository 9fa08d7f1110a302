import {
  EXCEPTION_MEMBERSHIP_ALREADY_EXISTS,
  EXCEPTION_MEMBERSHIP_REQUEST_ALREADY_EXISTS,
  EXCEPTION_MEMBERSHIP_REQUEST_NOT_FOUND,
} from '@/data/api/exceptions';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import type { User } from '@/data/records/user';
import {
  assertAdministrator,
  assertAllowed,
  findActiveMembership,
  findOrganization,
  isAdministrator,
  isCompanyMember,
  listAdministrators,
} from '../../access';
import { findOrCreateAccount } from '../../accounts';
import type { AddAreaRoutes, Call } from '../../api';
import type { Data } from '../../data/data';
import { isSingleLineText, isText, parseFields } from '../../fields';
import { normalizeEmail } from '../../mails';
import { addMember, moveMemberAndNotify, sendInvitation } from '../../members';
import { sendPush } from '../../pushes';
import { findRecord, parseObject, parseString, removeWhere } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import { assertShownValuesUnchanged } from '../../shownValues';
import { findCompany, findNotDeletedCompany } from '../companies/access';
import { serializeMembership } from '../memberships/serialize';
import { serializeMembershipRequest } from './serialize';

type StoredMembershipRequest = Data['membershipRequests'][number];

/** Requests of users to join a location, and of companies to add a member. An administrator must approve them. */
export const addRoutes: AddAreaRoutes = ({ get, post, put, delete: remove }) => {
  get('/membership_requests/v1.0', (call) => {
    const { organizationRef, companyRef } = call.query;
    assertAllowed(companyRef ? canSeeCompanyRequests(call, companyRef) : isAdministrator(call, organizationRef));
    return {
      membershipRequests: call.data.membershipRequests
        .filter((request) =>
          companyRef ? request.companyRef === companyRef : request.organizationRef === organizationRef,
        )
        .map((request) => serializeMembershipRequest(call, request)),
    };
  });

  get('/membership_requests/v1.0/:requestId', (call) => {
    const request = findMembershipRequest(call);
    assertAllowed(
      isOwnRequest(call, request) ||
        isAdministrator(call, request.organizationRef) ||
        (!!request.companyRef && isCompanyMember(call, request.companyRef)),
    );
    return { membershipRequest: serializeMembershipRequest(call, request) };
  });

  post('/membership_requests/v1.1', (call) => {
    const { data, viewer, body } = call;
    const sent = parseObject(body.membershipRequest);
    const organizationRef = findOrganization(call, sent.organizationRef).id;
    const companyRef = sent.companyRef ? findNotDeletedCompany(call, sent.companyRef, organizationRef).id : null;

    let account = viewer;
    if (companyRef) {
      assertAllowed(canSeeCompanyRequests(call, companyRef));
      account = findOrCreateAccount(data, normalizeEmail(parseObject(body.user).email), parseNames(body.user));
    }
    const { userRef } = account;

    const member = findActiveMembership(data, organizationRef, userRef);
    if (member && (!companyRef || member.companyRef === companyRef))
      throw new RequestError(EXCEPTION_MEMBERSHIP_ALREADY_EXISTS, 'This person is a member already.');
    if (data.membershipRequests.some((each) => each.userRef === userRef && each.organizationRef === organizationRef))
      throw new RequestError(EXCEPTION_MEMBERSHIP_REQUEST_ALREADY_EXISTS, 'There is a request already.');

    if (!companyRef) Object.assign(viewer.user, parseNames(body.user));
    const request: StoredMembershipRequest = {
      id: createId(),
      organizationRef,
      companyRef,
      comment: parseString(sent.comment),
      userRef,
      userRefCreator: viewer.userRef,
      createDate: new Date().toISOString(),
    };
    data.membershipRequests.push(request);
    notifyOfMembershipRequest(call, request);
    return { membershipRequest: serializeMembershipRequest(call, request) };
  });

  put('/membership_requests/v1.0/:requestId', (call) => {
    const request = findMembershipRequest(call);
    assertAllowed(isOwnRequest(call, request));
    Object.assign(request, parseFields<MembershipRequest>(call.body.membershipRequest, { comment: isText }));
    Object.assign(call.viewer.user, parseNames(call.body.user));
    return { membershipRequest: serializeMembershipRequest(call, request) };
  });

  remove('/membership_requests/v1.0/:requestId', (call) => {
    const request = findMembershipRequest(call);
    assertAllowed(isOwnRequest(call, request) || request.userRefCreator === call.viewer.userRef);
    removeWhere(call.data.membershipRequests, (each) => each === request);
  });

  post('/membership_requests/v1.0/:requestId/approve', async (call) => {
    const { data } = call;
    const request = findMembershipRequest(call);
    assertAdministrator(call, request.organizationRef);
    const organization = findOrganization(call, request.organizationRef);
    const member = findActiveMembership(data, organization.id, request.userRef);
    // Reject the approval unless the administrator was shown which company the member will leave.
    const isMoving = request.companyRef && member?.companyRef !== request.companyRef;
    const formerRef = isMoving ? member?.companyRef : undefined;
    assertShownValuesUnchanged(call.body.seen, { companyRef: formerRef });
    removeWhere(data.membershipRequests, (each) => each === request);
    if (member) {
      if (request.companyRef) await moveMemberAndNotify(call, member, request.companyRef);
      return { membership: serializeMembership(call, member) };
    }
    const membership = addMember(call, request);
    await sendInvitation(data, organization, membership);
    return { membership: serializeMembership(call, membership) };
  });

  post('/membership_requests/v1.0/:requestId/reject', (call) => {
    const request = findMembershipRequest(call);
    assertAdministrator(call, request.organizationRef);
    removeWhere(call.data.membershipRequests, (each) => each === request);
  });
};

const findMembershipRequest = ({ data, parameters }: Call<{ requestId: string }>) =>
  findRecord(data.membershipRequests, parameters.requestId, EXCEPTION_MEMBERSHIP_REQUEST_NOT_FOUND);

const isOwnRequest = ({ viewer }: Call, { userRef }: StoredMembershipRequest) => userRef === viewer.userRef;

const canSeeCompanyRequests = (call: Call, companyRef: string) =>
  isCompanyMember(call, companyRef) || isAdministrator(call, findCompany(call, companyRef).organizationRef);

const parseNames = (sent: unknown) => parseFields<User>(sent, { name: isSingleLineText, surname: isSingleLineText });

/** Notifies the administrators, except the one who has sent the request. All of them see a badge, too. */
function notifyOfMembershipRequest({ data, viewer }: Call, { id, organizationRef }: StoredMembershipRequest) {
  const title = data.organizations.find((organization) => organization.id === organizationRef)?.title ?? '';
  for (const { userRef } of listAdministrators(data, organizationRef))
    if (userRef !== viewer.userRef)
      sendPush(data, userRef, {
        title,
        body: 'Someone has requested to become a member.',
        payload: { type: 'MEMBERSHIP_REQUEST_PUSH', organizationId: organizationRef, membershipRequestId: id },
      });
}
