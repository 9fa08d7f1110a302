import type { Organization } from '@/data/records/organization';
import { VISIBILITY_TYPE_ADMINS, VISIBILITY_TYPE_PUBLIC, VISIBILITY_TYPES_ARRAY } from '@/data/records/visibility';
import { getChangedFields } from '../forms/edits';

type VisibilityLevel = (typeof VISIBILITY_TYPES_ARRAY)[number];

const createLevelFilter = (levels: readonly unknown[]) => (level: VisibilityLevel) => levels.includes(level);

/** The widest audience of several; whatever is no level doesn't count. */
const getMaxVisibilityLevel = (...levels: unknown[]): VisibilityLevel =>
  VISIBILITY_TYPES_ARRAY.filter(createLevelFilter(levels)).at(-1) ?? VISIBILITY_TYPE_ADMINS;

/** The narrowest. */
const getMinVisibilityLevel = (...levels: unknown[]): VisibilityLevel =>
  VISIBILITY_TYPES_ARRAY.find(createLevelFilter(levels)) ?? VISIBILITY_TYPE_PUBLIC;

/**
 * What choosing one level of the feed changes. Nobody writes where they can't read, and comments are read only
 * where posts are: the other levels move along as far as that takes.
 */
export const feedVisibilityUpdates = {
  streamVisibilityType: (level: VisibilityLevel, stored: Organization) => ({
    streamVisibilityType: level,
    streamPostPermissionType: getMinVisibilityLevel(level, stored.streamPostPermissionType),
    streamCommentsVisibilityType: getMinVisibilityLevel(level, stored.streamCommentsVisibilityType),
    streamCommentPermissionType: getMinVisibilityLevel(
      level,
      stored.streamCommentsVisibilityType,
      stored.streamCommentPermissionType,
    ),
  }),
  streamPostPermissionType: (level: VisibilityLevel, stored: Organization) => ({
    streamPostPermissionType: level,
    streamVisibilityType: getMaxVisibilityLevel(level, stored.streamVisibilityType),
  }),
  streamCommentsVisibilityType: (level: VisibilityLevel, stored: Organization) => ({
    streamCommentsVisibilityType: level,
    streamVisibilityType: getMaxVisibilityLevel(level, stored.streamVisibilityType),
    streamCommentPermissionType: getMinVisibilityLevel(level, stored.streamCommentPermissionType),
  }),
  streamCommentPermissionType: (level: VisibilityLevel, stored: Organization) => ({
    streamCommentPermissionType: level,
    streamCommentsVisibilityType: getMaxVisibilityLevel(level, stored.streamCommentsVisibilityType),
    streamVisibilityType: getMaxVisibilityLevel(level, stored.streamVisibilityType),
  }),
};

/** Adds the other levels of the feed that have to change along. Later changes take precedence over earlier ones. */
export function adjustFeedVisibility(
  changes: Partial<Organization>,
  stored: Organization | undefined,
): Partial<Organization> {
  if (!stored) return changes;
  let moved: Partial<Organization> = {};
  for (const [field, value] of Object.entries(changes)) {
    const current = { ...stored, ...moved };
    const levels: Partial<Organization> = isFeedLevel(field)
      ? feedVisibilityUpdates[field](value as VisibilityLevel, current)
      : {};
    moved = { ...moved, ...getChangedFields(levels, current), [field]: value };
  }
  return moved;
}

export const isFeedLevel = (field: string): field is keyof typeof feedVisibilityUpdates =>
  field in feedVisibilityUpdates;
