import { placeholder } from '@/ui/navigation/placeholder';

export const pages = {
  '/suite/organizations/:organizationId/feed/activities/:activityId': placeholder('PageOrganizationFeedActivityMain'),
  '/suite/organizations/:organizationId/feed/hashtag/:hashtag': placeholder('PageOrganizationFeedHashtag'),
  '/suite/organizations/:organizationId/feed': placeholder('PageOrganizationFeedMain'),
};

export const modals = {
  ModalOrganizationFeedActivityCreate: placeholder('ModalOrganizationFeedActivityCreate'),
  ModalOrganizationFeedActivityEdit: placeholder('ModalOrganizationFeedActivityEdit'),
  ModalOrganizationFeedActivityLikes: placeholder('ModalOrganizationFeedActivityLikes'),
};
