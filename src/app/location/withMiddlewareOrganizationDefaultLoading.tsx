import type { ComponentType } from 'react';
import { MiddlewareMembershipLoading } from './MiddlewareMembershipLoading';
import { MiddlewareOrganizationLoading } from './MiddlewareOrganizationLoading';

/** What every page of a location stands in: the location is there, and the viewer's role in it is on its way. */
export function withMiddlewareOrganizationDefaultLoading<Props extends object>(Page: ComponentType<Props>) {
  return function PageOfOrganization(props: Props) {
    return (
      <MiddlewareMembershipLoading>
        <MiddlewareOrganizationLoading>
          <Page {...props} />
        </MiddlewareOrganizationLoading>
      </MiddlewareMembershipLoading>
    );
  };
}
