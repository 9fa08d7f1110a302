import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorGuidesInRoute } from '@/data/selectors/guides';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { ButtonFull } from '@/ui/rows/ButtonFull';
import { Rows } from '@/ui/rows/Rows';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SectionLoadStatus } from '@/ui/sections/SectionLoadStatus';
import { fetchGuidesGet } from '../api/fetchGuidesGet';

export function SectionGuides() {
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, isAdmin } = useOrganizationContext();
  const organizationId = organization.id;
  const load = useLoad(fetchGuidesGet, { organizationId });
  const guides = useSelectorGuidesInRoute();
  const isEmpty = guides.length === 0;
  const isLoaded = !load.isLoading && !load.error;
  if (isEmpty && isLoaded && !isAdmin) return null;

  const getLink = (guideId: string) =>
    getPageLink('/suite/organizations/:organizationId/information/guide/:guideId', { organizationId, guideId });
  const create = () =>
    navigation.navigate('ModalOrganizationGuideCreate', {
      organizationId,
      pageCloseCallback: ({ guideId }) => navigation.navigateHref({ href: getLink(guideId) }),
    });

  return (
    <SectionGroup
      header={intl.formatMessage({ defaultMessage: 'Guides' })}
      footer={isEmpty && isLoaded && intl.formatMessage({ defaultMessage: "This location doesn't have guides." })}
    >
      {isEmpty && <SectionLoadStatus load={load} />}
      <Rows items={guides}>{({ id, title }) => <ButtonFull label={title} href={getLink(id)} />}</Rows>
      {isAdmin && (
        <ButtonsRowColumn>
          <ButtonFullListItem
            typeAndroid="filled-tonal"
            label={intl.formatMessage({ defaultMessage: 'Create' })}
            onTap={create}
          />
        </ButtonsRowColumn>
      )}
    </SectionGroup>
  );
}
