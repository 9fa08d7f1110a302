import { useRoute } from '@react-navigation/native';

/** A value from the address of the page around. */
export function useRouteParameter(name: string): string | undefined {
  return (useRoute().params as Record<string, string | undefined> | undefined)?.[name];
}
