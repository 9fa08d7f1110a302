import { useIntl } from 'react-intl';
import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import type { Membership, NetworkMember } from '@/data/records/membership';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';

interface PageBodyNoRoomsProps {
  membership: Membership | NetworkMember | undefined;
  organizationId: string;
}

/** Empty state of a location without rooms. For admins, it has a link to the room settings. */
export function PageBodyNoRooms({ membership, organizationId }: PageBodyNoRoomsProps) {
  const intl = useIntl();
  const title = intl.formatMessage({ defaultMessage: 'No Rooms' });
  if (!isMembershipRoleTypeAdmin(membership?.roleType))
    return (
      <PageBodyNoData title={title} text={intl.formatMessage({ defaultMessage: 'Easily find and book rooms.' })} />
    );

  return (
    <PageBodyNoData
      title={title}
      text={intl.formatMessage({ defaultMessage: 'Add a room for members to easily find and book it.' })}
      button={
        <ButtonBigWrapper>
          <ButtonBigPrimary
            label={intl.formatMessage({ defaultMessage: 'Open Settings' })}
            href={getPageLink('/suite/organizations/:organizationId/settings/rooms', { organizationId })}
          />
        </ButtonBigWrapper>
      }
    />
  );
}
