import type { MarkdownNode } from '@/data/helpers/markdown/markdownNode';
import { usePlace } from '@/data/hooks/place';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { pageLink } from '@/ui/navigation/pageLink';

/** Leads to everything that was written with the hashtag at the location. */
export function HashtagLink({ node: { hashtag = '', value } }: { node: MarkdownNode }) {
  const { organization } = usePlace();
  const href = pageLink('/suite/organizations/:organizationId/feed/hashtag/:hashtag', {
    organizationId: organization.id,
    hashtag,
  });
  return <ActionLinkPrimary href={href}>{value}</ActionLinkPrimary>;
}

export const renderHashtag = (node: MarkdownNode) => <HashtagLink node={node} />;
