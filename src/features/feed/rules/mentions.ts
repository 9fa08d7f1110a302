import { parseText } from '@/data/texts/markdown/parseText';
import { transliterate } from '@/data/texts/transliterate';

/** Somebody who can be mentioned in the comment that is being written. */
export interface Mention {
  /** Of the user. */
  id: string;
  /** What stands for them behind the "@" while one writes. */
  slug: string;
}

/** A name as a mention: plain letters and digits, with "-" for everything between. */
export const slugify = (text: string) =>
  transliterate(text.replaceAll('&', 'and'))
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

/** The text as it is sent: the ids of those who are mentioned in place of their names. */
export const getTextWithMentionsByUserId = ({ mentions, text }: { mentions: Mention[]; text: string }) =>
  parseText(text)
    .map(({ mention, value }) => {
      const mentioned = mentions.find(({ slug }) => slug === mention);
      return mentioned ? `@${mentioned.id}` : value;
    })
    .join('');
