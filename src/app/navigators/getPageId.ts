import type { PagePattern } from '@/ui/navigation/pages';

/**
 * Identifies a page by its pattern and path parameters: another record is another page, other query parameters are not.
 */
export function getPageId(pattern: PagePattern, parameters: Record<string, unknown> = {}): string {
  const names = pattern.split('/').filter((segment) => segment.startsWith(':'));
  return JSON.stringify(names.map((name) => parameters[name.slice(1)]));
}
