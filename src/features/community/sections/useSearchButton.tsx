import type { ComponentType } from 'react';
import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { LoadState } from '@/data/hooks/useLoad';
import { useObservable } from '@/data/hooks/useObservable';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { CommunitySearch, type CommunityTabsProps } from './CommunityTabs';

/** Returns a header button to search the lists of the page. `Body` renders the results. */
export function useSearchButton(
  load: LoadState,
  view: CommunityTabsProps['view'],
  Body: ComponentType<CommunityTabsProps>,
): HeaderButton {
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization } = useOrganizationContext();
  const observedLoad = useObservable(load);
  return {
    icon: 'search',
    label: intl.formatMessage({ defaultMessage: 'Search' }),
    onTap: () =>
      navigation.navigate('ModalSearchAndroid', {
        organizationId: organization.id,
        load: observedLoad,
        render: ({ searchValue }) => (
          <CommunitySearch view={view} searchValue={searchValue}>
            {(tabs) => <Body {...tabs} />}
          </CommunitySearch>
        ),
      }),
  };
}
