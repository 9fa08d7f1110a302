import { createScreen } from '@/ui/navigation/createScreen';

export const pages = {
  '/suite/organizations/:organizationId/access': createScreen(() => import('./pages/PageOrganizationAccessKisi'), {}),
};
