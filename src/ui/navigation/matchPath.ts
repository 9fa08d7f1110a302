/**
 * Returns the parameters of a path that starts with the pattern, or undefined if it doesn't. Ignores upper and lower
 * case, and segments after the pattern. The values stay URL-encoded.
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
