import { path, type QueryValue, query } from '@/data/api/path';
import type { PagePattern, PathParameters } from './pages';

type PageLinkArguments<Pattern extends PagePattern> = [keyof PathParameters<Pattern>] extends [never]
  ? [parameters?: Record<string, never>, filters?: Record<string, QueryValue>]
  : [parameters: PathParameters<Pattern, string | number>, filters?: Record<string, QueryValue>];

/** Returns the link to a page: its pattern with the parameters filled in, and a query if there are `filters`. */
export function getPageLink<Pattern extends PagePattern>(
  pattern: Pattern,
  ...[parameters, filters = {}]: PageLinkArguments<Pattern>
): string {
  const values: Record<string, string | number> = parameters ?? {};
  const pathname = pattern.replace(/:(\w+)/g, (_, name: string) => path`${values[name] ?? ''}`);
  return pathname + query(filters);
}
