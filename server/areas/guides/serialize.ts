import { hasMembershipVisibilityAccess } from '@/data/access/access';
import type { Guide } from '@/data/records/guide';
import { getRole, type RequestContext } from '../../access';
import { findUploadedMedia } from '../../files';
import { isNotDeleted } from '../../records';

export const isGuideVisible = (context: RequestContext, guide: Guide) =>
  isNotDeleted(guide) && hasMembershipVisibilityAccess(getRole(context, guide.organizationRef), guide.visibilityType);

/** Users without access only get the guide's visibility, so that the app can explain it or offer to sign in. */
export function serializeGuide(context: RequestContext, guide: Guide): Partial<Guide> {
  const { id, organizationRef, visibilityType } = guide;
  if (!isGuideVisible(context, guide)) return { id, organizationRef, visibilityType };
  return { ...guide, media: findUploadedMedia(context.data, guide.media) };
}
