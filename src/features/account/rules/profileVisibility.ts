import { defineMessages, type IntlShape } from 'react-intl';
import { labelFrom } from '@/data/helpers/labelFrom';
import { getVisibilityLabel } from '@/data/helpers/visibilityLabels';
import { nameVisibilities } from '@/data/records/user';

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
