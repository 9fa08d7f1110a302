import { parseText } from '@/data/texts/markdown/parseText';
import { transliterate } from '@/data/texts/transliterate';

/** A user who can be mentioned in the comment that is being written. */
export interface Mention {
  /** Id of the user. */
  id: string;
  /** The text after the "@" in the input. */
  slug: string;
}

/** Converts a name to a mention: lowercase letters a to z and digits, with hyphens in place of everything else. */
export const slugify = (text: string) =>
  transliterate(text.replaceAll('&', 'and'))
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

/** Returns the text as the server expects it, with user ids in place of the names in mentions. */
export const getTextWithMentionsByUserId = ({ mentions, text }: { mentions: Mention[]; text: string }) =>
  parseText(text)
    .map(({ mention, value }) => {
      const mentioned = mentions.find(({ slug }) => slug === mention);
      return mentioned ? `@${mentioned.id}` : value;
    })
    .join('');
