import { defineMessages, type IntlShape } from 'react-intl';
import { getVisibilityLabel } from '@/data/access/visibilityLabels';
import { nameVisibilities } from '@/data/records/user';
import { createLabelGetter } from '@/data/texts/createLabelGetter';

export const USER_NAME_VISIBILITIES = [...nameVisibilities.keys()];

interface VisibilityTextOptions {
  intl: IntlShape;
  visibilityType?: string;
}

const getNameVisibilityDescription = createLabelGetter(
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

const getTitleVisibilityDescription = createLabelGetter(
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

/** Returns undefined for an unknown visibility, like the two functions below. */
export const getUserNameVisibilityTranslated = ({ intl, visibilityType = '' }: VisibilityTextOptions) =>
  getVisibilityLabel(intl, nameVisibilities.get(visibilityType));

export const getUserNameVisibilityDescriptionTranslated = ({ intl, visibilityType = '' }: VisibilityTextOptions) =>
  getNameVisibilityDescription(intl, nameVisibilities.get(visibilityType));

export const getBookingsTitleVisibilityDescriptionTranslated = ({ intl, visibilityType }: VisibilityTextOptions) =>
  getTitleVisibilityDescription(intl, visibilityType);
