import { type ModalProps, screen } from '@/ui/navigation/screen';
import type { ActivityCreateParameters, ActivityEditParameters } from './modals/ModalOrganizationFeedActivity';

export const pages = {
  '/suite/organizations/:organizationId/feed/activities/:activityId': screen(
    () => import('./pages/PageOrganizationFeedActivityMain'),
  ),
  '/suite/organizations/:organizationId/feed/hashtag/:hashtag': screen(
    () => import('./pages/PageOrganizationFeedHashtag'),
  ),
  '/suite/organizations/:organizationId/feed': screen(() => import('./pages/PageOrganizationFeedMain')),
};

export const modals = {
  ModalOrganizationFeedActivityCreate: screen<ModalProps<ActivityCreateParameters>>(
    () => import('./modals/ModalOrganizationFeedActivity'),
  ),
  ModalOrganizationFeedActivityEdit: screen<ModalProps<ActivityEditParameters>>(
    () => import('./modals/ModalOrganizationFeedActivity'),
  ),
  ModalOrganizationFeedActivityLikes: screen(() => import('./modals/ModalOrganizationFeedActivityLikes')),
};
