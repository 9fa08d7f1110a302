/** Returns the URL of a smaller copy of an image, which the network's website creates with the width `w`. */
export function getNextImage(url: string | undefined, { domain, w }: { domain: string; w: number }) {
  if (!url || url.startsWith('data:')) return url;
  // Encode special characters only. Signed URLs have a query of their own, while plain URLs must stay unchanged,
  // because the website caches its copies by URL.
  const value = url.replace(/[%&#+\s]/g, encodeURIComponent);
  return `${domain}/_next/image?url=${value}&w=${w}&q=75`;
}
