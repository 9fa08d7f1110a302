import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Activity, LinkPreview } from '@/data/records/activity';
import type { ActivityReaction } from '@/data/records/activityReaction';
import { ACTIVITY_REACTION_TYPE_COMMENT, ACTIVITY_REACTION_TYPE_LIKE } from '@/data/records/activityReaction';
import type { Media } from '@/data/records/media';
import type { AddPicture } from '../../data/data';
import { HISTORY_LENGTH } from '../../data/lists';
import { getUserRef, type Person, people } from '../../data/people';
import { createStoredPicture, crop, drawDesk, drawEvent, drawHouse, drawProduct, drawRoom } from '../../data/pictures';
import { minutesFromNow } from '../../data/sampleDates';

/** Stored without the fields that depend on the viewer, which responses add. */
export type StoredActivity = Omit<Activity, 'user' | 'reactionCounts' | 'ownReactions'>;
export type StoredReaction = Omit<ActivityReaction, 'user' | 'childrenCounts' | 'ownChildren'>;

interface FeedData {
  activities: StoredActivity[];
  activityReactions: StoredReaction[];
}
declare module '../../data/data' {
  interface Data extends FeedData {}
}

interface SamplePost {
  by: Person;
  /** In hours. */
  age: number;
  text: string;
  locale?: string;
  isPinned?: boolean;
  og?: LinkPreview;
  /** Keys of stored files. */
  media?: string[];
  likes?: number;
  comments?: [Person, string][];
}

const posts: SamplePost[] = [
  {
    by: 'grace',
    age: 0.6,
    text: 'Found: a **yellow parcel** with a green ribbon, third floor, by the printer. It waits for you at the front desk. #lostandfound',
    media: ['photo-parcel'],
    likes: 3,
    comments: [
      ['hugo', 'Not mine, but I want one now.'],
      ['felix', 'Mine! Thank you @user-grace, you saved my evening.'],
    ],
  },
  {
    by: 'elif',
    age: 3,
    text: 'Hello everybody! I moved in on the second floor this morning, with two drawing tables and far too many plants. Come by for tea. #newhere',
    likes: 9,
    comments: [
      ['anna', 'Welcome aboard, @user-elif! The good kettle is in the small kitchen.'],
      ['daniel', 'How many plants is too many?'],
      ['elif', '@user-daniel I stopped counting at thirty.'],
    ],
  },
  {
    by: 'hugo',
    age: 14,
    text: 'Pictures from last night’s open studios. Thank you all for coming! #openstudio #harbor',
    media: ['photo-party', 'photo-bar', 'photo-house', 'photo-table', 'photo-lamp', 'photo-thing', 'photo-window'],
    likes: 11,
    comments: [['ben', 'The third one should hang in the lobby.']],
  },
  {
    by: 'felix',
    age: 20,
    text: 'The view at lunch, in motion.',
    media: ['film-harbor'],
    likes: 6,
  },
  {
    by: 'daniel',
    age: 26,
    text: 'We are looking for somebody who likes type as much as we do, two days a week. Tell your friends: https://example.com/jobs/type-designer #jobs',
    og: {
      url: 'https://example.com/jobs/type-designer',
      title: 'Type designer, part time, Hamburg or anywhere with good light',
      image: 'photo-table',
    },
    likes: 4,
  },
  {
    by: 'ines',
    age: 30,
    text: 'Wer kommt am Donnerstag mit zum #lunch? Ich reserviere einen Tisch am Wasser, um 12:30 Uhr.',
    locale: 'de',
    comments: [['liam', 'Count me in!']],
    likes: 2,
  },
  {
    by: 'ben',
    age: 47,
    text: 'Before and after: we repainted our corner over the weekend.',
    media: ['photo-window', 'photo-lamp'],
    likes: 7,
  },
  {
    by: 'kateryna',
    age: 52,
    text: 'Does anybody have an adapter for an old projector? I need it for one hour, and bring cake in return. #help',
    comments: [
      ['jonas', 'Bottom drawer of the cupboard next to Lighthouse.'],
      ['kateryna', '@user-jonas You are my hero. It is a lemon cake.'],
    ],
  },
  {
    by: 'anna',
    age: 73,
    text: `A few words on the new opening hours, as many of you have asked.

From next month on the **front desk** is there from 7:30 on, and the side door opens with the app around the clock. The roof terrace closes at 22:00, because our neighbours go to bed early and are very patient with us.

The _quiet floor_ stays quiet: phone calls belong into the booths, and the coffee machine there will be replaced by one that does not sound like a ferry. Whoever has a favourite machine may write to pier@example.com or call +49 40 555 01234.

We also ordered twelve more bicycle stands. #news`,
    likes: 8,
  },
  {
    by: 'jonas',
    age: 96,
    text: 'Three things I learned at the #breakfast: where the good spoons are, who plays the trumpet on the fourth floor, and that both are the same person.',
    media: ['photo-bar', 'photo-thing', 'photo-party'],
    likes: 10,
  },
  {
    by: 'felix',
    age: 120,
    text: '',
    media: ['photo-tall'],
    likes: 1,
  },
  {
    by: 'grace',
    age: 150,
    text: 'My newsletter on writing for machines is out: example.org/letters #reading',
    og: { url: 'example.org/letters', title: 'Letters to a Machine' },
    likes: 2,
  },
  {
    by: 'anna',
    age: 2000,
    isPinned: true,
    text: '**Welcome to the feed!** Ask, offer, show and tell. Use #lostandfound for what you lost or found, and #lunch when you are hungry.',
    media: ['photo-house'],
    likes: 12,
  },
];

const sampleComments = [
  'Is it just me, or does the lift play music now?',
  'The bakery on the corner has cinnamon rolls again. You have been warned. #lunch',
  'Running along the water on Tuesday at 7:30. All speeds welcome. #running',
  'Two tickets for the concert on Saturday to give away.',
  'Whoever left the plant in the booth: it has been watered. #lostandfound',
  'Our app is live! Thank you for all the testing.',
  'Chess in the kitchen at five. #games',
];

const likers = Object.keys(people) as Person[];

export function createData(addPicture: AddPicture): FeedData {
  const media = createMedia(addPicture);
  const find = (key: string) => media.find((item) => item.key === key) as Media;
  const before = (hours: number) => minutesFromNow(-60 * hours);
  const activities: StoredActivity[] = [];
  const activityReactions: StoredReaction[] = [];

  const add = (
    organizationRef: string,
    { by, age, text, locale = 'en', isPinned = false, og, ...post }: SamplePost,
  ) => {
    const id = `activity-${activities.length + 1}`;
    activities.push({
      id,
      organizationRef,
      userRef: getUserRef(by),
      createDate: before(age),
      text,
      locale,
      isPinned,
      attachments: {
        ...(og && { og: { ...og, image: og.image && find(og.image).url } }),
        media: (post.media ?? []).map(find),
      },
    });
    const react = (person: Person, reaction: Pick<StoredReaction, 'type' | 'data'>, index: number) =>
      activityReactions.push({
        ...reaction,
        id: `reaction-${activityReactions.length + 1}`,
        activityRef: id,
        userRef: getUserRef(person),
        createDate: before(age * (0.9 - index * 0.05)),
      });
    const others = likers.filter((liker) => liker !== by);
    const first = activities.length * 3;
    for (const [index, person] of [...others, ...others].slice(first % 14).entries())
      if (index < (post.likes ?? 0)) react(person, { type: ACTIVITY_REACTION_TYPE_LIKE, data: {} }, index);
    for (const [index, [person, comment]] of (post.comments ?? []).entries())
      react(person, { type: ACTIVITY_REACTION_TYPE_COMMENT, data: { text: comment } }, index);
  };

  for (const post of posts) add('harbor-pier', post);
  for (let index = 0; index < HISTORY_LENGTH; index += 1)
    add('harbor-pier', {
      by: likers[(index * 5) % 10] as Person,
      age: 170 + index * 31,
      text: sampleComments[index % sampleComments.length] as string,
      media: index % 4 === 1 ? [(media[index % media.length] as Media).key] : [],
      likes: (index * 7) % 9,
    });
  add('old-town-studios', { by: 'liam', age: 5, text: 'New episode: the lighthouse that moved. #podcast', likes: 3 });
  return { activities, activityReactions };
}

function createMedia(addPicture: AddPicture): Media[] {
  const files = {
    'photo-parcel': createStoredPicture(drawProduct(1)),
    'photo-party': createStoredPicture(drawEvent(1)),
    'photo-bar': createStoredPicture(crop(drawEvent(0), 200, 800)),
    'photo-house': createStoredPicture(drawHouse(2)),
    'photo-table': createStoredPicture(drawRoom(2)),
    'photo-lamp': createStoredPicture(crop(drawRoom(1), 420, 640)),
    'photo-thing': createStoredPicture(drawProduct(3)),
    'photo-window': createStoredPicture(crop(drawDesk(2), 100, 600)),
    'photo-tall': createStoredPicture(crop(drawRoom(3), 300, 480)),
    'film-harbor': { type: 'video/webm', width: 480, height: 270, content: readFileSync(join(__dirname, 'film.webm')) },
  };
  return Object.entries(files).map(([key, file]) => {
    const { type: mime, width, height } = file;
    return { key, url: addPicture(key, file), mime, width, height };
  });
}
