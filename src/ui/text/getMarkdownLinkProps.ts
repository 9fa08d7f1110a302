import { isEmailFilledAndValid } from '@/data/forms/validation';
import type { MarkdownNode } from '@/data/texts/markdown/markdownNode';
import { getTelUrl } from '@/data/texts/phoneNumbers';
import { getMailtoUrl } from '@/data/texts/safeLinks';
import type { ActionLinkProps } from '@/ui/buttons/ActionLink';
import { openURLInAppOrEmbedded, prependHttp } from '@/ui/navigation/openURL';

/** Returns the link props for a part of a text, or null if it isn't a link. */
export function getMarkdownLinkProps({
  type,
  href = '',
}: MarkdownNode): Pick<ActionLinkProps, 'href' | 'hrefOpenMobile'> | null {
  if (type === 'phone') return { href: getTelUrl(href) };
  if (type === 'email' || (type === 'link' && isEmailFilledAndValid(href))) return { href: getMailtoUrl(href) };
  return type === 'link' ? { href: prependHttp(href), hrefOpenMobile: openURLInAppOrEmbedded } : null;
}
