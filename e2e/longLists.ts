import type { Data } from '../server/data/data';

/** Adds comments of different lengths, numbered from 0. Returns the path of their post. */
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

/**
 * Replaces the text of a post with a German one that fills several screens, and leaves a single comment. Returns the
 * path of the post.
 */
export function addLongPost(data: Data): string {
  const [comment] = data.activityReactions.filter(({ type }) => type === 'comment');
  const post = data.activities.find(({ id }) => id === comment?.activityRef);
  const lines = Array.from({ length: 60 }, (_, index) => `Zeile ${index + 1}.`);
  Object.assign(post!, { text: lines.join('\n\n'), locale: 'de', attachments: {} });
  data.activityReactions = [comment!];
  return addComments(data, 0);
}

/** Replaces all desks with 600 desks, numbered from 1. Their names have up to five lines. */
export function addDesks(data: Data) {
  const [desk] = data.desks;
  data.desks = Array.from({ length: 600 }, (_, index) => ({
    ...desk!,
    id: `desk-${index}`,
    title: `Desk ${index + 1}${' by the window to the river'.repeat((index % 4) * 2)}`,
  }));
}
