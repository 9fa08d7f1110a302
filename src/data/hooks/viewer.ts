import { createContext, useContext } from 'react';
import { useSelectorUserRef } from '@/data/selectors/user';

/**
 * Who looks at the page, as far as the server's answers depend on it. A location page provides it with the role that
 * the user has there; undefined means that this is not known yet.
 */
export const ViewerContext = createContext<{ viewer: string | undefined } | undefined>(undefined);

export function useViewer(): string | undefined {
  const userRef = useSelectorUserRef();
  const location = useContext(ViewerContext);
  return location ? location.viewer : (userRef ?? 'nobody');
}
