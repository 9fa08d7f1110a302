import type { PagePattern } from '@/ui/navigation/pages';

/** A page is its route with all the parameters of its path: another record is another page, other filters are not. */
export function getPageId(pattern: PagePattern, parameters: Record<string, unknown> = {}): string {
  const names = pattern.split('/').filter((segment) => segment.startsWith(':'));
  return JSON.stringify(names.map((name) => parameters[name.slice(1)]));
}
