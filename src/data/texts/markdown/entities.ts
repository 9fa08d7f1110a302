import type { MarkdownNode } from './markdownNode';

/*
 * These patterns run on every keystroke, on texts of any length. To keep the time linear, a match can only start at the
 * beginning of a word, and either looks ahead a limited distance, or consumes everything it has looked at.
 */
const wordStartPattern = String.raw`(?<![\p{L}\p{N}.+-])`;
const hostPattern = String.raw`(?:[\p{L}\p{N}][\p{L}\p{N}-]{0,62}\.){1,8}`;

/**
 * Top-level domains of links without `https://`. Other domains aren't links, because users often forget the space after
 * a full stop.
 */
const topLevelDomains =
  'com|org|net|info|biz|edu|gov|int|app|dev|shop|store|online|site|website|tech|cloud|space|work|works|club|blog|[a-z]{2}';

const linkWithSchemePattern = String.raw`(?<![\p{L}\p{N}])(?:[Hh]ttps?|HTTPS?):\/\/[\p{L}\p{N}][^\s<>"]*`;
const linkWithoutSchemePattern = String.raw`${wordStartPattern}(?<![@/])(?=\p{L})${hostPattern}(?:${topLevelDomains})(?![\p{L}\p{N}@-]|\.[\p{L}\p{N}])(?::\d{2,5})?(?:[/?#][^\s<>"]*)?`;

/** Prevents that part of a bank account number, such as "DE12 5001 0517 …", counts as a phone number. */
const notInIbanPattern = String.raw`(?<![A-Z]{2}\d\d(?: [A-Z\d]{4}){0,7} )`;

/** Phone numbers in international format, or starting with 0. Excludes dates and times, which can also start with 0. */
const phonePattern = String.raw`${wordStartPattern}${notInIbanPattern}(?:\+|(?=\(?0)(?!\d\d-\d\d-))\(?\d(?:[ /()-]{0,2}\d){8,14}(?![\d:]|[.,/-]\d)`;

export const textEntityPattern = [
  String.raw`(?<email>${wordStartPattern}[\p{L}\p{N}][\p{L}\p{N}_.+-]{0,63}@${hostPattern}\p{L}{2,63})`,
  `(?<link>${linkWithSchemePattern}|${linkWithoutSchemePattern})`,
  String.raw`(?<hashtag>(?<![\p{L}\p{N}#&/])#(?=\p{N}*[\p{L}_])[\p{L}\p{M}\p{N}]+(?:_+[\p{L}\p{M}\p{N}]+)*)`,
  String.raw`(?<mention>(?<![\p{L}\p{N}@/])@[\p{L}\p{N}][\p{L}\p{N}_-]*)`,
  `(?<phone>${phonePattern})`,
].join('|');

type Groups = Record<string, string | undefined>;

export function createEntityNode({ email, link, hashtag, mention, phone }: Groups): MarkdownNode {
  if (email) return { type: 'email', value: email, href: email };
  if (hashtag) return { type: 'hashtag', value: hashtag, hashtag: hashtag.slice(1) };
  if (mention) return { type: 'mention', value: mention, mention: mention.slice(1) };
  if (phone) return { type: 'phone', value: phone, href: phone };
  const address = trimPunctuation(link ?? '');
  return { type: 'link', value: address, href: address };
}

/** Removes punctuation at the end of a URL, and closing brackets without an opening one. */
function trimPunctuation(address: string): string {
  let unmatchedBrackets = 0;
  for (const character of address) {
    if (character === '(') unmatchedBrackets -= 1;
    if (character === ')') unmatchedBrackets += 1;
  }
  let end = address.length;
  for (; end > 0; end -= 1) {
    const last = address.charAt(end - 1);
    if (last === ')') {
      if (unmatchedBrackets <= 0) break;
      unmatchedBrackets -= 1;
    } else if (!".,;:!?'*_~]}’”»…".includes(last)) break;
  }
  return address.slice(0, end);
}
