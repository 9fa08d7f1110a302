import { hasMembershipVisibilityAccess } from '@/data/access/access';
import type { Guide } from '@/data/records/guide';
import { getRole, type RequestContext } from '../../access';
import { findUploadedMedia } from '../../files';
import { isCurrent } from '../../records';

export const isGuideVisible = (asking: RequestContext, guide: Guide) =>
  isCurrent(guide) && hasMembershipVisibilityAccess(getRole(asking, guide.organizationRef), guide.visibilityType);

/** Somebody who may not read a guide learns whom it is for: the app then tells them, or offers to sign in. */
export function presentGuide(asking: RequestContext, guide: Guide): Partial<Guide> {
  const { id, organizationRef, visibilityType } = guide;
  if (!isGuideVisible(asking, guide)) return { id, organizationRef, visibilityType };
  return { ...guide, media: findUploadedMedia(asking.data, guide.media) };
}
