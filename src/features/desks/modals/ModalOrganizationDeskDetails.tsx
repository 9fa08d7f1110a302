import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import type { Desk } from '@/data/records/desk';
import type { Membership, NetworkMember } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import { CoverImage } from '@/ui/images/CoverImage';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageColumn } from '@/ui/pages/PageColumn';
import { getDeskDetailsOverview } from '../rules/deskOverview';
import { DeskDescription } from '../sections/DeskDescription';

type DeskDetailsProps = ModalProps<{
  desk: Desk;
  membership: Membership | NetworkMember | undefined;
  organization: Organization;
}>;

/** Photo, description and booking rules of a desk. */
function ModalOrganizationDeskDetails({ route }: DeskDetailsProps) {
  const { desk } = route.params;
  useTrackAmplitudePageOpenEvent('Desk Details Opened');
  const intl = useIntl();
  const close = useCloseScreen();

  return (
    <>
      <HeaderForModals titleText={desk.title} leftButtons={[getModalCloseButton({ intl, onTap: close })]} />
      <PageBodyScrollView>
        <PageColumn>
          {desk.imageUrl && <CoverImage url={desk.imageUrl} />}
          <DeskDescription desk={desk} overview={getDeskDetailsOverview({ ...route.params, intl })} />
        </PageColumn>
      </PageBodyScrollView>
    </>
  );
}

export default ModalOrganizationDeskDetails;
