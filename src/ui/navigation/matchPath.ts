/**
 * The parameters of a path that begins with the pattern, or nothing. Letter case does not count, and whatever follows
 * the pattern's last segment is ignored. Values come as they stand in the path, not decoded.
 */
export function matchPath(pathname: string, pattern: string): Record<string, string> | undefined {
  const segments = pathname.split('/');
  const parameters: Record<string, string> = {};
  for (const [index, expected] of pattern.split('/').entries()) {
    const segment = segments[index];
    if (segment === undefined) return undefined;
    if (expected.startsWith(':')) {
      if (segment === '') return undefined;
      parameters[expected.slice(1)] = segment;
    } else if (segment.toLowerCase() !== expected) return undefined;
  }
  return parameters;
}
