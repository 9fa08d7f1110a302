import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useRelativeDateText } from '@/data/hooks/useRelativeDateText';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import { useSelectorMembershipRequestsByOrganizationId } from '@/data/selectors/membershipRequests';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { getMembershipRequestsSearchResults } from '@/data/texts/search';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { IconNoRequests } from '@/ui/images/IconNoRequests';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { FlatListWindowScroller } from '@/ui/pages/FlatListWindowScroller';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageBodyNothingFound } from '@/ui/pages/PageBodyNothingFound';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';
import { BUTTON_FULL_WITH_PHOTO_HEIGHT } from '@/ui/rows/rowHeights';
import type { CommunityListOptions } from './CommunityList';

/** The tab with the pending requests to join, the newest first. */
export function TabRequests({ load, searchValue = '' }: Pick<CommunityListOptions, 'load' | 'searchValue'>) {
  const intl = useIntl();
  const { organization, isAdmin } = useOrganizationContext();
  const requests = useSelectorMembershipRequestsByOrganizationId(organization.id);

  return (
    <PageLoadGate load={load} record={requests} hasAccess={isAdmin}>
      {() => (
        <FlatListWindowScroller
          items={getMembershipRequestsSearchResults(requests, searchValue)}
          rowHeight={BUTTON_FULL_WITH_PHOTO_HEIGHT}
          renderRow={({ item }) => <RowRequest membershipRequest={item} />}
          ListEmptyComponent={
            isStringTrimmedEmpty(searchValue) ? (
              <PageBodyNoData
                image={<IconNoRequests />}
                title={intl.formatMessage({ defaultMessage: 'No Requests' })}
                text={intl.formatMessage({
                  defaultMessage:
                    'Requests to become a member of the location appear here. Currently, nothing is pending.',
                })}
              />
            ) : (
              <PageBodyNothingFound />
            )
          }
        />
      )}
    </PageLoadGate>
  );
}

function RowRequest({ membershipRequest }: { membershipRequest: MembershipRequest }) {
  const { id, createDate, organizationRef, user } = membershipRequest;
  const intl = useIntl();
  const created = useRelativeDateText(createDate, organizationRef);
  return (
    <ButtonFullWithPhoto
      label={getUserFullNameOrDeleted({ intl, user })}
      description={created}
      photoUrl={user?.photoUrl}
      href={getPageLink('/suite/organizations/:organizationId/community/requests/:membershipRequestId', {
        organizationId: organizationRef,
        membershipRequestId: id,
      })}
    />
  );
}
