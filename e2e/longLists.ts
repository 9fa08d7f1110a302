import type { Data } from '../server/data/data';

/** Hundreds of comments of different lengths, numbered from the first, and the address of their post. */
export function addComments(data: Data): string {
  const [comment] = data.activityReactions.filter(({ type }) => type === 'comment');
  for (let index = 0; index < 400; index += 1)
    data.activityReactions.push({
      ...comment!,
      id: `more-${index}`,
      createDate: new Date(Date.now() - (400 - index) * 1000).toISOString(),
      data: { text: `No. ${index}. ${'Words about it. '.repeat(1 + ((index * 7) % 13))}` },
    });
  return `/suite/organizations/harbor-pier/feed/activities/${comment?.activityRef}`;
}

/** Hundreds of desks, numbered from 1, whose names take up to five lines. */
export function addDesks(data: Data) {
  const [desk] = data.desks;
  data.desks = Array.from({ length: 600 }, (_, index) => ({
    ...desk!,
    id: `desk-${index}`,
    title: `Desk ${index + 1}${' by the window to the river'.repeat((index % 4) * 2)}`,
  }));
}
