import { getMailLink } from '@/data/helpers/linkTargets';
import type { MarkdownNode } from '@/data/helpers/markdown/markdownNode';
import { getPhoneLink } from '@/data/helpers/phoneNumbers';
import { isEmailFilledAndValid } from '@/data/helpers/validation';
import type { ActionLinkProps } from '@/ui/buttons/ActionLink';
import { openURLInAppOrEmbedded, prependHttp } from '@/ui/navigation/openURL';

/** Where a piece of a text leads, as links take it; nothing for pieces that are no links. */
export function getNodeLink({
  type,
  href = '',
}: MarkdownNode): Pick<ActionLinkProps, 'href' | 'hrefOpenMobile'> | null {
  if (type === 'phone') return { href: getPhoneLink(href) };
  if (type === 'email' || (type === 'link' && isEmailFilledAndValid(href))) return { href: getMailLink(href) };
  return type === 'link' ? { href: prependHttp(href), hrefOpenMobile: openURLInAppOrEmbedded } : null;
}
