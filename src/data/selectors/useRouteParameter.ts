import { useRoute } from '@react-navigation/native';

/** Returns a parameter of the current page, such as `organizationId`. */
export function useRouteParameter(name: string): string | undefined {
  return (useRoute().params as Record<string, string | undefined> | undefined)?.[name];
}
