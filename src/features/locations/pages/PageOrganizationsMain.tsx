import { useIsFocused } from '@react-navigation/native';
import { useDeferredValue, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { useSelectorOrganizationsMy } from '@/data/selectors/organizations';
import { selectAreMembershipsLoaded } from '@/data/selectors/user';
import { useAppSelector } from '@/data/store/hooks';
import { HeaderForPagesBrand } from '@/features/locations/home/HeaderForPagesBrand';
import { Organization } from '@/features/locations/home/Organization';
import { PageBodyNoLocations } from '@/features/locations/home/PageBodyNoLocations';
import { useHomeColors } from '@/features/locations/home/useHomeColors';
import { useLoadHomeData } from '@/features/locations/home/useLoadHomeData';
import { useOpenPlansFromLink } from '@/features/locations/home/useOpenPlansFromLink';
import { Widget } from '@/features/locations/widgets/Widget';
import type { PageProps } from '@/ui/navigation/createScreen';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { Rows } from '@/ui/rows/Rows';

type Props = Partial<PageProps<'/suite/organizations', 'organizationId'>>;

/** Home page of the app, with the user's locations and upcoming bookings. */
export default function PageOrganizationsMain({ route }: Props) {
  const { onPage } = useHomeColors();
  const organizations = useSelectorOrganizationsMy();
  // Render the first location immediately and all others afterwards, so that the app starts faster.
  const renderedCount = useDeferredValue(organizations.length, 1);
  const load = useLoadHomeData();
  useOpenPlansFromLink(route?.params);

  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) trackAmplitudeEvent('Locations Opened');
  }, [isFocused]);

  // The user's role determines which boxes a location shows, so wait for the memberships.
  const areMembershipsLoaded = useAppSelector(selectAreMembershipsLoaded);
  const hasLocations = organizations.length > 0 && areMembershipsLoaded;

  const renderBody = () => {
    if (hasLocations && !load.areWidgetsAwaited)
      return (
        <PageBodyScrollView
          refreshing={load.isRefreshing}
          onRefresh={load.refresh}
          contentContainerStyle={styles.content}
        >
          <Widget />
          <Rows items={organizations.slice(0, renderedCount)}>
            {(organization) => <Organization organization={organization} />}
          </Rows>
        </PageBodyScrollView>
      );
    if (hasLocations || load.isLoading) return <PageBodyLoading styleColor={onPage} />;
    return <PageBodyNoLocations error={load.error} onRetry={load.reload} />;
  };

  return (
    <>
      <HeaderForPagesBrand />
      {renderBody()}
    </>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: 16 } });
