import type { KisiGroup } from '@/data/records/kisiGroup';
import type { SaltoksAccessGroup } from '@/data/records/saltoksAccessGroup';
import { compareTexts, getStringToCompare } from '@/data/texts/texts';

export const getSortedKisiGroups = (groups: KisiGroup[]) => getSortedGroups(groups, ({ name }) => name);

export const getSortedSaltoksAccessGroups = (groups: SaltoksAccessGroup[]) =>
  getSortedGroups(groups, ({ title }) => title);

/** Sorts groups by label, and those with equal labels by id, the newest first. */
function getSortedGroups<Group extends { id: string | number }>(
  groups: Group[],
  getLabel: (group: Group) => string,
): Group[] {
  return groups
    .map((group) => ({ group, key: getStringToCompare(getLabel(group)) }))
    .sort((one, other) => compareTexts(one.key, other.key) || (one.group.id < other.group.id ? 1 : -1))
    .map(({ group }) => group);
}
