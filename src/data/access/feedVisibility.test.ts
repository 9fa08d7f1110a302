import type { Organization } from '@/data/records/organization';
import { feedVisibilityRules } from './feedVisibility';

type Field = keyof typeof feedVisibilityRules;
type Level = Parameters<(typeof feedVisibilityRules)[Field]>[0];

/** In the order of the levels in the table below. */
const fields: Field[] = [
  'streamVisibilityType',
  'streamPostPermissionType',
  'streamCommentsVisibilityType',
  'streamCommentPermissionType',
];

test.each<[stored: string, chosen: Field, level: Level, changed: string]>([
  [
    'public members networkMembers networkMembers',
    'streamVisibilityType',
    'members',
    'members members members members',
  ],
  ['public members members networkMembers', 'streamVisibilityType', 'public', 'public members members members'],
  ['members admins members admins', 'streamCommentPermissionType', 'public', 'public - public public'],
  ['public admins members admins', 'streamCommentPermissionType', 'members', 'public - members members'],
  [
    'members members members members',
    'streamPostPermissionType',
    'networkMembers',
    'networkMembers networkMembers - -',
  ],
  ['public members members members', 'streamCommentsVisibilityType', 'admins', 'public - admins admins'],
  ['members admins admins admins', 'streamCommentsVisibilityType', 'public', 'public - public admins'],
  ['- - - -', 'streamVisibilityType', 'networkMembers', 'networkMembers networkMembers networkMembers networkMembers'],
])('for the feed levels "%s", setting %s to "%s" saves "%s"', (stored, chosen, level, changed) => {
  const levels = stored.split(' ').map((each) => (each === '-' ? undefined : each));
  const organization = Object.fromEntries(fields.map((field, index) => [field, levels[index]]));
  const changes: Partial<Record<Field, Level>> = feedVisibilityRules[chosen](
    level,
    organization as unknown as Organization,
  );
  expect(fields.map((field) => changes[field] ?? '-').join(' ')).toBe(changed);
});
