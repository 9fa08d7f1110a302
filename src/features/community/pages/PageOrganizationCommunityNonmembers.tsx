import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/createScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyNoAccess } from '@/ui/pages/PageBodyNoAccess';
import { fetchNonmembersGet } from '../api/fetchCommunityGet';
import { NonmembersBody } from '../sections/NonmembersBody';
import { useSearchButton } from '../sections/useSearchButton';

/** Former companies and members, and users who were active at the location without being members. */
export default function PageOrganizationCommunityNonmembers({
  route,
}: PageProps<'/suite/organizations/:organizationId/community/nonmembers', 'tab' | 'column' | 'order' | 'search'>) {
  const { organizationId, search, ...view } = route.params;
  useTrackAmplitudePageOpenEvent('Community Nonmembers Opened');
  const intl = useIntl();
  const navigation = useNavigation();
  const { isAdmin } = useOrganizationContext();
  const load = useLoad(fetchNonmembersGet, { organizationId });

  const searchButton = useSearchButton(load, view, NonmembersBody);

  return (
    <>
      <HeaderForPages
        titleText={intl.formatMessage({ defaultMessage: 'Nonmembers' })}
        rightButtons={isAdmin ? [searchButton] : []}
      />
      {isAdmin ? (
        <NonmembersBody load={load} view={view} onViewChange={navigation.setParams} searchValue={search} />
      ) : (
        <PageBodyNoAccess />
      )}
    </>
  );
}
