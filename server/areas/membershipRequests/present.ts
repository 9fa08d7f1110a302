import type { MembershipRequest } from '@/data/records/membershipRequest';
import type { Asking } from '../../access';
import type { Data } from '../../data/data';
import { presentUser } from '../../people';
import { pickCompany } from '../companies/present';

export function presentMembershipRequest(
  asking: Asking,
  { userRefCreator, ...request }: Data['membershipRequests'][number],
): MembershipRequest {
  return {
    ...request,
    user: presentUser(asking, request.userRef),
    userCreator: presentUser(asking, userRefCreator),
    company: pickCompany(asking, request.companyRef),
  };
}
