import type { MembershipRequest } from '@/data/records/membershipRequest';
import type { RequestContext } from '../../access';
import type { Data } from '../../data/data';
import { presentUser } from '../../people';
import { presentCompanyReference } from '../companies/present';

export function presentMembershipRequest(
  context: RequestContext,
  { userRefCreator, ...request }: Data['membershipRequests'][number],
): MembershipRequest {
  return {
    ...request,
    user: presentUser(context, request.userRef),
    userCreator: presentUser(context, userRefCreator),
    company: presentCompanyReference(context, request.companyRef),
  };
}
