import { useIntl } from 'react-intl';
import { hasMembershipInNetwork } from '@/data/access/access';
import { fetchEventTranslation } from '@/data/calls/translations';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useNow } from '@/data/hooks/useClock';
import type { Event } from '@/data/records/event';
import { EVENT_ROLE_TYPE_ATTENDEE, EVENT_ROLE_TYPE_HOST } from '@/data/records/eventUser';
import { useSelectorEventUsers } from '@/data/selectors/events';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { CoverImage } from '@/ui/images/CoverImage';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { Rows } from '@/ui/rows/Rows';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextDescription } from '@/ui/text/TextDescription';
import { TextUniversalSmallError } from '@/ui/text/TextUniversalSmallError';
import { TextUniversalSmallVariant } from '@/ui/text/TextUniversalSmallVariant';
import { getEventInterval } from '../rules/getEventInterval';
import { ButtonEventPerson } from './ButtonEventPerson';

export function EventDetails({ event }: { event: Event }) {
  const { cancelDate, description, endDate, id: eventId, imageUrl, locale, location, startDate, title } = event;
  const intl = useIntl();
  const navigation = useNavigation();
  const now = useNow();
  const { isAdmin, organization, roleType } = useOrganizationContext();
  const people = useSelectorEventUsers(eventId);
  const hosts = people.filter(({ role }) => role === EVENT_ROLE_TYPE_HOST);
  const attendees = people.filter(({ role }) => role === EVENT_ROLE_TYPE_ATTENDEE);

  return (
    <>
      <CoverImage url={imageUrl} />
      <SectionGroup header={title} headerIsLarge isIndented={false}>
        {!isStringTrimmedEmpty(location) && <TextUniversalSmallVariant>{location}</TextUniversalSmallVariant>}
        {cancelDate && (
          <TextUniversalSmallError>
            {intl.formatMessage({ defaultMessage: 'Event is canceled.' })}
          </TextUniversalSmallError>
        )}
        <TextUniversalSmallVariant>
          {getEventInterval({ endDate, intl, now, startDate, timezoneId: organization.timezoneId })}
        </TextUniversalSmallVariant>
      </SectionGroup>
      {!isStringTrimmedEmpty(description) && (
        <SectionGroup isIndented={false}>
          <TextDescription
            locale={locale}
            fetchTranslation={(readerLocale) => fetchEventTranslation({ id: eventId, locale: readerLocale })}
          >
            {description}
          </TextDescription>
        </SectionGroup>
      )}
      {(isAdmin || hosts.length > 0) && (
        <SectionGroup header={intl.formatMessage({ defaultMessage: 'Hosts' })} isIndented={false}>
          <Rows items={hosts}>{(host) => <ButtonEventPerson eventUser={host} />}</Rows>
          {isAdmin && (
            <ButtonsRowColumn>
              <ButtonFullListItem
                typeAndroid="filled-tonal"
                iconLeftNameAndroid="add"
                label={intl.formatMessage({ defaultMessage: 'Add' })}
                onTap={() =>
                  navigation.navigate('ModalOrganizationEventHostsAdd', { eventId, organizationId: organization.id })
                }
              />
            </ButtonsRowColumn>
          )}
        </SectionGroup>
      )}
      {hasMembershipInNetwork(roleType) && attendees.length > 0 && (
        <SectionGroup
          header={`${intl.formatMessage({ defaultMessage: 'Attendees' })} (${intl.formatNumber(event.attendeesCount ?? attendees.length)})`}
          isIndented={false}
        >
          <Rows items={attendees}>{(attendee) => <ButtonEventPerson eventUser={attendee} />}</Rows>
        </SectionGroup>
      )}
    </>
  );
}
