import { defineMessages } from 'react-intl';
import { createLabelGetter } from '../texts/createLabelGetter';

export const getVisibilityLabel = createLabelGetter(
  defineMessages({
    admins: { id: 'utils-visibility-label-admins', defaultMessage: 'Administrators' },
    company: { id: 'utils-visibility-label-company', defaultMessage: 'Company Members' },
    members: { id: 'utils-visibility-label-members', defaultMessage: 'Location Members' },
    networkMembers: { id: 'utils-visibility-label-network-members', defaultMessage: 'Network Members' },
    public: { id: 'utils-visibility-label-public', defaultMessage: 'Public' },
  }),
);

export const getVisibilityDescription = createLabelGetter(
  defineMessages({
    admins: { id: 'utils-visibility-description-admins', defaultMessage: 'Visible to administrators only.' },
    company: { id: 'utils-visibility-description-company', defaultMessage: 'Visible to company members only.' },
    members: { id: 'utils-visibility-description-members', defaultMessage: 'Visible to members in their location.' },
    networkMembers: {
      id: 'utils-visibility-description-network-members',
      defaultMessage: 'Visible to members from any location.',
    },
    public: { id: 'utils-visibility-description-public', defaultMessage: 'Visible to anyone.' },
  }),
);

export const getVisibilityPageDescription = createLabelGetter(
  defineMessages({
    admins: { defaultMessage: 'The page is visible to administrators only.' },
    members: { defaultMessage: 'The page is visible to its location members.' },
    networkMembers: { defaultMessage: 'The page is visible to members from any location.' },
    public: { defaultMessage: 'The page is visible to anyone.' },
  }),
);

/** For use within a sentence, such as "limited to {administrators}". Some languages inflect the names. */
export const getVisibilityLabelAccusative = createLabelGetter(
  defineMessages({
    admins: { id: 'utils-visibility-label-admins-accusative', defaultMessage: 'administrators' },
    members: { id: 'utils-visibility-label-members-accusative', defaultMessage: 'location members' },
    networkMembers: { id: 'utils-visibility-label-network-members-accusative', defaultMessage: 'network members' },
  }),
);

/** For use within a sentence, such as "Not visible to the {location members}". */
export const getVisibilityLabelDative = createLabelGetter(
  defineMessages({
    members: { id: 'utils-visibility-label-members-dative', defaultMessage: 'location members' },
    networkMembers: { id: 'utils-visibility-label-network-members-dative', defaultMessage: 'network members' },
    public: { id: 'utils-visibility-label-public-dative', defaultMessage: 'public' },
  }),
);
