import { useIntl } from 'react-intl';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import { getMembershipRequestsSearchResults } from '@/data/helpers/search';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import { usePlace } from '@/data/hooks/place';
import { useDateOfRow } from '@/data/hooks/useDateOfRow';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import { useSelectorMembershipRequestsByOrganizationId } from '@/data/selectors/membershipRequests';
import { IconNoRequests } from '@/ui/images/IconNoRequests';
import { pageLink } from '@/ui/navigation/pageLink';
import { FlatListWindowScroller } from '@/ui/pages/FlatListWindowScroller';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageBodyNothingFound } from '@/ui/pages/PageBodyNothingFound';
import { PageLadder } from '@/ui/pages/PageLadder';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';
import { BUTTON_FULL_WITH_PHOTO_HEIGHT } from '@/ui/rows/rowHeights';
import type { ListView } from './CommunityList';

/** Who waits for an administrator to let them in, the latest first. */
export function TabRequests({ load, searchValue = '' }: Pick<ListView, 'load' | 'searchValue'>) {
  const intl = useIntl();
  const { organization, isAdmin } = usePlace();
  const requests = useSelectorMembershipRequestsByOrganizationId(organization.id);

  return (
    <PageLadder load={load} record={requests} hasAccess={isAdmin}>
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
    </PageLadder>
  );
}

function RowRequest({ membershipRequest }: { membershipRequest: MembershipRequest }) {
  const { id, createDate, organizationRef, user } = membershipRequest;
  const intl = useIntl();
  const created = useDateOfRow(createDate, organizationRef);
  return (
    <ButtonFullWithPhoto
      label={getUserFullNameOrDeleted({ intl, user })}
      description={created}
      photoUrl={user?.photoUrl}
      href={pageLink('/suite/organizations/:organizationId/community/requests/:membershipRequestId', {
        organizationId: organizationRef,
        membershipRequestId: id,
      })}
    />
  );
}
