import { defineMessages, type IntlShape } from 'react-intl';
import { getVisibilityLabel, labelFrom } from '@/data/helpers/visibilityLabels';
import {
  USER_PROFILE_IN_BOOKINGS_VISIBILITY_BRANCH,
  USER_PROFILE_IN_BOOKINGS_VISIBILITY_BRANCH_MANAGERS,
  USER_PROFILE_IN_BOOKINGS_VISIBILITY_COMPANY,
  USER_PROFILE_IN_BOOKINGS_VISIBILITY_NETWORK,
  USER_PROFILE_IN_BOOKINGS_VISIBILITY_PUBLIC,
} from '@/data/records/user';
import {
  VISIBILITY_TYPE_ADMINS,
  VISIBILITY_TYPE_COMPANY,
  VISIBILITY_TYPE_MEMBERS,
  VISIBILITY_TYPE_NETWORK_MEMBERS,
  VISIBILITY_TYPE_PUBLIC,
  type VisibilityType,
} from '@/data/records/visibility';

/** Names have visibilities of their own, which mean the same as the general ones; in the order in which they are offered. */
const nameVisibilities = new Map<string, VisibilityType>([
  [USER_PROFILE_IN_BOOKINGS_VISIBILITY_BRANCH_MANAGERS, VISIBILITY_TYPE_ADMINS],
  [USER_PROFILE_IN_BOOKINGS_VISIBILITY_COMPANY, VISIBILITY_TYPE_COMPANY],
  [USER_PROFILE_IN_BOOKINGS_VISIBILITY_BRANCH, VISIBILITY_TYPE_MEMBERS],
  [USER_PROFILE_IN_BOOKINGS_VISIBILITY_NETWORK, VISIBILITY_TYPE_NETWORK_MEMBERS],
  [USER_PROFILE_IN_BOOKINGS_VISIBILITY_PUBLIC, VISIBILITY_TYPE_PUBLIC],
]);

export const USER_NAME_VISIBILITIES = [...nameVisibilities.keys()];

interface Asked {
  intl: IntlShape;
  visibilityType?: string;
}

const getNameDescription = labelFrom(
  defineMessages({
    admins: { defaultMessage: 'Only administrators will see your name on bookings and events.' },
    company: { defaultMessage: 'Your company members and administrators will see your name on bookings and events.' },
    members: { defaultMessage: 'All members of your location will see your name on bookings and events.' },
    networkMembers: {
      defaultMessage: 'Members of all locations across the entire network will see your name on bookings and events.',
    },
    public: { defaultMessage: 'Anyone will see your name on bookings and events.' },
  }),
);

const getTitleDescription = labelFrom(
  defineMessages({
    admins: { defaultMessage: 'Only administrators will see the title of your bookings.' },
    company: { defaultMessage: 'Your company members and administrators will see the title of your bookings.' },
    members: { defaultMessage: 'All members of your location will see the title of your bookings.' },
    networkMembers: {
      defaultMessage: 'Members of all locations across the entire network will see the title of your bookings.',
    },
    public: { defaultMessage: 'Anyone will see the title of your bookings.' },
  }),
);

/** Like the two below, it has no text for a visibility that the app doesn't know. */
export const getUserNameVisibilityTranslated = ({ intl, visibilityType = '' }: Asked) =>
  getVisibilityLabel(intl, nameVisibilities.get(visibilityType));

export const getUserNameVisibilityDescriptionTranslated = ({ intl, visibilityType = '' }: Asked) =>
  getNameDescription(intl, nameVisibilities.get(visibilityType));

export const getBookingsTitleVisibilityDescriptionTranslated = ({ intl, visibilityType }: Asked) =>
  getTitleDescription(intl, visibilityType);
