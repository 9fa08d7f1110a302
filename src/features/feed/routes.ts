import { createScreen, type ModalProps } from '@/ui/navigation/createScreen';
import type { EditActivityParameters, NewActivityParameters } from './modals/ModalOrganizationFeedActivity';

export const pages = {
  '/suite/organizations/:organizationId/feed/activities/:activityId': createScreen(
    () => import('./pages/PageOrganizationFeedActivityMain'),
  ),
  '/suite/organizations/:organizationId/feed/hashtag/:hashtag': createScreen(
    () => import('./pages/PageOrganizationFeedHashtag'),
  ),
  '/suite/organizations/:organizationId/feed': createScreen(() => import('./pages/PageOrganizationFeedMain')),
};

export const modals = {
  ModalOrganizationFeedActivityCreate: createScreen<ModalProps<NewActivityParameters>>(
    () => import('./modals/ModalOrganizationFeedActivity'),
  ),
  ModalOrganizationFeedActivityEdit: createScreen<ModalProps<EditActivityParameters>>(
    () => import('./modals/ModalOrganizationFeedActivity'),
  ),
  ModalOrganizationFeedActivityLikes: createScreen(() => import('./modals/ModalOrganizationFeedActivityLikes')),
};
