import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { MarkdownNode } from '@/data/texts/markdown/markdownNode';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { getPageLink } from '@/ui/navigation/getPageLink';

export function HashtagLink({ node: { hashtag = '', value } }: { node: MarkdownNode }) {
  const { organization } = useOrganizationContext();
  const href = getPageLink('/suite/organizations/:organizationId/feed/hashtag/:hashtag', {
    organizationId: organization.id,
    hashtag,
  });
  return <ActionLinkPrimary href={href}>{value}</ActionLinkPrimary>;
}

export const renderHashtag = (node: MarkdownNode) => <HashtagLink node={node} />;
