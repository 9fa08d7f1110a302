import type { MembershipRequest } from '@/data/records/membershipRequest';
import type { RequestContext } from '../../access';
import type { Data } from '../../data/data';
import { serializeUser } from '../../people';
import { serializeCompanyReference } from '../companies/serialize';

export function serializeMembershipRequest(
  context: RequestContext,
  { userRefCreator, ...request }: Data['membershipRequests'][number],
): MembershipRequest {
  return {
    ...request,
    user: serializeUser(context, request.userRef),
    userCreator: serializeUser(context, userRefCreator),
    company: serializeCompanyReference(context, request.companyRef),
  };
}
