import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import type { Membership, NetworkMember } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { VISIBILITY_TYPE_ADMINS } from '@/data/records/visibility';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { FlexboxRowCentered } from '@/ui/pages/FlexboxRowCentered';
import { getMediaMobileMaxWidth } from '@/ui/pages/layoutWidths';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextDescription } from '@/ui/text/TextDescription';
import { TextUniversalRichMedium } from '@/ui/text/TextUniversalRichMedium';
import { type ImageViewerOpener, withImageViewer } from '@/ui/viewer/withImageViewer';
import { fetchRoomTranslation } from '../api/fetchRoomTranslation';
import { getRoomDetailsOverview } from '../rules/roomDetailsOverview';

type RoomDetailsProps = ModalProps<{
  membership: Membership | NetworkMember | undefined;
  organization: Organization;
  room: Room;
}>;

/** What a room is like, and under which rules it is booked. */
function ModalOrganizationRoomDetails({ onImageOpenTap, route }: RoomDetailsProps & ImageViewerOpener) {
  const { membership, organization, room } = route.params;
  const { companies = [], description, id, imageUrl, locale, title, visibilityType } = room;
  useTrackAmplitudePageOpenEvent('Room Details Opened');
  const intl = useIntl();
  const close = useCloseScreen();
  const isForAdminsOnly = visibilityType === VISIBILITY_TYPE_ADMINS && companies.length > 0;

  return (
    <>
      <HeaderForModals titleText={title} leftButtons={[getModalCloseButton({ intl, onTap: close })]} />
      <PageBodyScrollView>
        {imageUrl && (
          <FlexboxRowCentered>
            <ProgressiveImage
              alt={title}
              url={imageUrl}
              styleAspectRatio={2}
              styleMaxWidth={getMediaMobileMaxWidth()}
              onTap={() => onImageOpenTap({ media: [{ url: imageUrl }] })}
            />
          </FlexboxRowCentered>
        )}
        {!isStringTrimmedEmpty(description) && (
          <SectionGroup isIndented={false}>
            <TextDescription
              locale={locale}
              fetchTranslation={(target) => fetchRoomTranslation({ locale: target, roomId: id })}
            >
              {description}
            </TextDescription>
          </SectionGroup>
        )}
        <SectionGroup
          isIndented={false}
          footerWarning={
            isForAdminsOnly && intl.formatMessage({ defaultMessage: 'Only administrators can see this room.' })
          }
        >
          <TextUniversalRichMedium>
            {getRoomDetailsOverview({ intl, membership, organization, room })}
          </TextUniversalRichMedium>
        </SectionGroup>
      </PageBodyScrollView>
    </>
  );
}

export default withImageViewer(ModalOrganizationRoomDetails);
