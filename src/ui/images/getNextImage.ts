/** The address of a smaller copy of a picture, as the network's web site gives it out. */
export function getNextImage(url: string | undefined, { domain, w }: { domain: string; w: number }) {
  if (!url || url.startsWith('data:')) return url;
  // A signed address has a query of its own. Ordinary addresses keep their text, under which copies are cached.
  const value = url.replace(/[%&#+\s]/g, encodeURIComponent);
  return `${domain}/_next/image?url=${value}&w=${w}&q=75`;
}
