import { hasMembershipVisibilityAccess } from '@/data/helpers/access';
import type { Guide } from '@/data/records/guide';
import { type Asking, getRole } from '../../access';
import { readMedia } from '../../files';
import { isCurrent } from '../../records';

export const isGuideVisible = (asking: Asking, guide: Guide) =>
  isCurrent(guide) && hasMembershipVisibilityAccess(getRole(asking, guide.organizationRef), guide.visibilityType);

/** Somebody who may not read a guide learns whom it is for: the app then tells them, or offers to sign in. */
export function presentGuide(asking: Asking, guide: Guide): Partial<Guide> {
  const { id, organizationRef, visibilityType } = guide;
  if (!isGuideVisible(asking, guide)) return { id, organizationRef, visibilityType };
  return { ...guide, media: readMedia(asking.data, guide.media) };
}
