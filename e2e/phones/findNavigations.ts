import type { Phone } from '../../phoneSimulator/startPhone';

export interface Navigation {
  navigate: (name: string, parameters?: object) => void;
  goBack: () => void;
  getState: () => { routeNames: string[] } | undefined;
}

/** A component of the app in React's internal tree. */
interface ReactFiber {
  return: ReactFiber | null;
  memoizedProps?: { value?: Partial<Navigation> };
}

const isNavigation = (value: Partial<Navigation> | undefined): value is Navigation =>
  typeof value?.navigate === 'function' && typeof value.getState === 'function';

/**
 * Returns the values of `useNavigation` for the components on the screen, innermost first. Tests open modal screens
 * with them, because these have no links.
 */
export function findNavigations(phone: Phone): Navigation[] {
  const found = new Set<Navigation>();
  for (const { handle } of [...phone.views.walk()].reverse())
    for (let component = handle as ReactFiber | null; component; component = component.return) {
      const value = component.memoizedProps?.value;
      if (isNavigation(value)) found.add(value);
    }
  return [...found];
}
