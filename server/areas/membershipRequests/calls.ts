import {
  EXCEPTION_MEMBERSHIP_ALREADY_EXISTS,
  EXCEPTION_MEMBERSHIP_REQUEST_ALREADY_EXISTS,
  EXCEPTION_MEMBERSHIP_REQUEST_NOT_FOUND,
} from '@/data/api/exceptions';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import type { User } from '@/data/records/user';
import {
  allowAdministrator,
  allowIf,
  findMemberOf,
  findOrganization,
  isAdministrator,
  isInCompany,
  listAdministrators,
} from '../../access';
import { findOrCreateAccount } from '../../accounts';
import type { Area, Call } from '../../api';
import type { Data } from '../../data/data';
import { isName, isText, readFields } from '../../fields';
import { readEmail } from '../../mails';
import { admitMember, moveMember, sendInvitation } from '../../members';
import { sendPush } from '../../pushes';
import { findRecord, readObject, readText, removeWhere } from '../../records';
import { Refusal } from '../../refusal';
import { createId } from '../../secrets';
import { checkSeen } from '../../seen';
import { findCompany, findCurrentCompany } from '../companies/access';
import { presentMembership } from '../memberships/present';
import { presentMembershipRequest } from './present';

type StoredRequest = Data['membershipRequests'][number];

/** Who wants to join a location, and whom a company wants to take in. Each waits for an administrator. */
export const calls: Area = ({ get, post, put, delete: remove }) => {
  get('/membership_requests/v1.0', (call) => {
    const { organizationRef, companyRef } = call.query;
    allowIf(companyRef ? isOfCompany(call, companyRef) : isAdministrator(call, organizationRef));
    return {
      membershipRequests: call.data.membershipRequests
        .filter((request) =>
          companyRef ? request.companyRef === companyRef : request.organizationRef === organizationRef,
        )
        .map((request) => presentMembershipRequest(call, request)),
    };
  });

  get('/membership_requests/v1.0/:requestId', (call) => {
    const request = findRequest(call);
    allowIf(
      isOwn(call, request) ||
        isAdministrator(call, request.organizationRef) ||
        (!!request.companyRef && isInCompany(call, request.companyRef)),
    );
    return { membershipRequest: presentMembershipRequest(call, request) };
  });

  post('/membership_requests/v1.1', (call) => {
    const { data, viewer, body } = call;
    const sent = readObject(body.membershipRequest);
    const organizationRef = findOrganization(call, sent.organizationRef).id;
    const companyRef = sent.companyRef ? findCurrentCompany(call, sent.companyRef, organizationRef).id : null;

    let account = viewer;
    if (companyRef) {
      allowIf(isOfCompany(call, companyRef));
      account = findOrCreateAccount(data, readEmail(readObject(body.user).email), readNames(body.user));
    }
    const { userRef } = account;

    const member = findMemberOf(data, organizationRef, userRef);
    if (member && (!companyRef || member.companyRef === companyRef))
      throw new Refusal(EXCEPTION_MEMBERSHIP_ALREADY_EXISTS, 'This person is a member already.');
    if (data.membershipRequests.some((each) => each.userRef === userRef && each.organizationRef === organizationRef))
      throw new Refusal(EXCEPTION_MEMBERSHIP_REQUEST_ALREADY_EXISTS, 'There is a request already.');

    if (!companyRef) Object.assign(viewer.user, readNames(body.user));
    const request: StoredRequest = {
      id: createId(),
      organizationRef,
      companyRef,
      comment: readText(sent.comment),
      userRef,
      userRefCreator: viewer.userRef,
      createDate: new Date().toISOString(),
    };
    data.membershipRequests.push(request);
    tellAdministrators(call, request);
    return { membershipRequest: presentMembershipRequest(call, request) };
  });

  put('/membership_requests/v1.0/:requestId', (call) => {
    const request = findRequest(call);
    allowIf(isOwn(call, request));
    Object.assign(request, readFields<MembershipRequest>(call.body.membershipRequest, { comment: isText }));
    Object.assign(call.viewer.user, readNames(call.body.user));
    return { membershipRequest: presentMembershipRequest(call, request) };
  });

  remove('/membership_requests/v1.0/:requestId', (call) => {
    const request = findRequest(call);
    allowIf(isOwn(call, request) || request.userRefCreator === call.viewer.userRef);
    removeWhere(call.data.membershipRequests, (each) => each === request);
  });

  post('/membership_requests/v1.0/:requestId/approve', async (call) => {
    const { data } = call;
    const request = findRequest(call);
    allowAdministrator(call, request.organizationRef);
    const organization = findOrganization(call, request.organizationRef);
    const member = findMemberOf(data, organization.id, request.userRef);
    // Nobody is taken out of a company unawares.
    const isMoving = request.companyRef && member?.companyRef !== request.companyRef;
    const formerRef = isMoving ? member?.companyRef : undefined;
    checkSeen(call.body.seen, { companyRef: formerRef });
    removeWhere(data.membershipRequests, (each) => each === request);
    if (member) {
      if (request.companyRef) await moveMember(call, member, request.companyRef);
      return { membership: presentMembership(call, member) };
    }
    const membership = admitMember(call, request);
    await sendInvitation(data, organization, membership);
    return { membership: presentMembership(call, membership) };
  });

  post('/membership_requests/v1.0/:requestId/reject', (call) => {
    const request = findRequest(call);
    allowAdministrator(call, request.organizationRef);
    removeWhere(call.data.membershipRequests, (each) => each === request);
  });
};

const findRequest = ({ data, parameters }: Call<{ requestId: string }>) =>
  findRecord(data.membershipRequests, parameters.requestId, EXCEPTION_MEMBERSHIP_REQUEST_NOT_FOUND);

const isOwn = ({ viewer }: Call, { userRef }: StoredRequest) => userRef === viewer.userRef;

const isOfCompany = (call: Call, companyRef: string) =>
  isInCompany(call, companyRef) || isAdministrator(call, findCompany(call, companyRef).organizationRef);

const readNames = (sent: unknown) => readFields<User>(sent, { name: isName, surname: isName });

/** Each finds a mark at the community; the others hear of it on the phone. */
function tellAdministrators({ data, viewer }: Call, { id, organizationRef }: StoredRequest) {
  const title = data.organizations.find((organization) => organization.id === organizationRef)?.title ?? '';
  for (const { userRef } of listAdministrators(data, organizationRef))
    if (userRef !== viewer.userRef)
      sendPush(data, userRef, {
        title,
        body: 'Someone has requested to become a member.',
        payload: { type: 'MEMBERSHIP_REQUEST_PUSH', organizationId: organizationRef, membershipRequestId: id },
      });
}
