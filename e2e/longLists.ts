import type { Data } from '../server/data/data';

/** Comments of different lengths, numbered from the first, and the address of their post. */
export function addComments(data: Data, count = 400): string {
  const [comment] = data.activityReactions.filter(({ type }) => type === 'comment');
  for (let index = 0; index < count; index += 1)
    data.activityReactions.push({
      ...comment!,
      id: `more-${index}`,
      createDate: new Date(Date.now() - (count - index) * 1000).toISOString(),
      data: { text: `No. ${index}. ${'Words about it. '.repeat(1 + ((index * 7) % 13))}` },
    });
  return `/suite/organizations/harbor-pier/feed/activities/${comment?.activityRef}`;
}

/** A post in German that takes several screens, with a single comment so far, and its address. */
export function addLongPost(data: Data): string {
  const [comment] = data.activityReactions.filter(({ type }) => type === 'comment');
  const post = data.activities.find(({ id }) => id === comment?.activityRef);
  const lines = Array.from({ length: 60 }, (_, index) => `Zeile ${index + 1}.`);
  Object.assign(post!, { text: lines.join('\n\n'), locale: 'de', attachments: {} });
  data.activityReactions = [comment!];
  return addComments(data, 0);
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
