import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { usePlace } from '@/data/hooks/place';
import { useLoad } from '@/data/hooks/useLoad';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/screen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyRefused } from '@/ui/pages/PageBodyRefused';
import { fetchNonmembersGet } from '../api/fetchCommunityGet';
import { CommunitySearch } from '../sections/CommunityTabs';
import { NonmembersBody } from '../sections/NonmembersBody';

/** Former companies and members, and people who were active at the location without being members. */
export default function PageOrganizationCommunityNonmembers({
  route,
}: PageProps<'/suite/organizations/:organizationId/community/nonmembers', 'tab' | 'column' | 'order' | 'search'>) {
  const { organizationId, search, ...view } = route.params;
  useTrackAmplitudePageOpenEvent('Community Nonmembers Opened');
  const intl = useIntl();
  const navigation = useNavigation();
  const { isAdmin } = usePlace();
  const load = useLoad(fetchNonmembersGet, { organizationId });

  const searchButton = {
    icon: 'search' as const,
    label: intl.formatMessage({ defaultMessage: 'Search' }),
    onTap: () =>
      navigation.navigate('ModalSearchAndroid', {
        organizationId,
        render: ({ searchValue }) => (
          <CommunitySearch view={view} searchValue={searchValue}>
            {(tabs) => <NonmembersBody {...tabs} />}
          </CommunitySearch>
        ),
      }),
  };

  return (
    <>
      <HeaderForPages
        titleText={intl.formatMessage({ defaultMessage: 'Nonmembers' })}
        rightButtons={isAdmin ? [searchButton] : []}
      />
      {isAdmin ? (
        <NonmembersBody load={load} view={view} onViewChange={navigation.setParams} searchValue={search} />
      ) : (
        <PageBodyRefused />
      )}
    </>
  );
}
