import type {
  NavigationContainerRefWithCurrent,
  NavigationState,
  ParamListBase,
  Route,
} from '@react-navigation/native';
import { noteScreens } from '@/data/api/intentions';

/** Tells those who send something which screens are open by now. */
export const useOpenScreens = (navigation: NavigationContainerRefWithCurrent<ParamListBase>) => () => {
  const [state, top] = [navigation.getRootState(), navigation.getCurrentRoute()];
  if (state && top) noteScreens([...listIds(state), getId(top)]);
};

const listIds = ({ routes }: Pick<NavigationState, 'routes'>): string[] =>
  routes.flatMap((route) => [getId(route), ...(route.state ? listIds(route.state as NavigationState) : [])]);

/** What it is about, which is the same when it opens again. */
const getId = ({ name, params }: Pick<Route<string>, 'name' | 'params'>) =>
  `${name} ${JSON.stringify(params, (_, value) => value?.id ?? value)}`;
