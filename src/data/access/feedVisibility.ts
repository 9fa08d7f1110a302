import type { Organization } from '@/data/records/organization';
import { VISIBILITY_TYPE_ADMINS, VISIBILITY_TYPE_PUBLIC, VISIBILITY_TYPES_ARRAY } from '@/data/records/visibility';
import { getChangedFields } from '../forms/edits';

type VisibilityLevel = (typeof VISIBILITY_TYPES_ARRAY)[number];

const createLevelFilter = (levels: readonly unknown[]) => (level: VisibilityLevel) => levels.includes(level);

/** Returns the widest of several visibility levels. Ignores unknown values. */
const getMaxVisibilityLevel = (...levels: unknown[]): VisibilityLevel =>
  VISIBILITY_TYPES_ARRAY.filter(createLevelFilter(levels)).at(-1) ?? VISIBILITY_TYPE_ADMINS;

/** Returns the narrowest of several visibility levels. Ignores unknown values. */
const getMinVisibilityLevel = (...levels: unknown[]): VisibilityLevel =>
  VISIBILITY_TYPES_ARRAY.find(createLevelFilter(levels)) ?? VISIBILITY_TYPE_PUBLIC;

/**
 * Changes to save when an admin selects a visibility level of the feed. Adjusts the other levels where needed, so that
 * users can only write where they can read, and only read comments where they can read posts.
 */
export const feedVisibilityRules = {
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

/** Adds the changes of dependent feed levels: see `feedVisibilityRules`. If changes conflict, the last one wins. */
export function adjustFeedVisibility(
  changes: Partial<Organization>,
  stored: Organization | undefined,
): Partial<Organization> {
  if (!stored) return changes;
  let moved: Partial<Organization> = {};
  for (const [field, value] of Object.entries(changes)) {
    const current = { ...stored, ...moved };
    const levels: Partial<Organization> = isFeedVisibilityField(field)
      ? feedVisibilityRules[field](value as VisibilityLevel, current)
      : {};
    moved = { ...moved, ...getChangedFields(levels, current), [field]: value };
  }
  return moved;
}

export const isFeedVisibilityField = (field: string): field is keyof typeof feedVisibilityRules =>
  field in feedVisibilityRules;
