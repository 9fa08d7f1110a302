import type { NavigationContainerRefWithCurrent, NavigationState, ParamListBase } from '@react-navigation/native';
import { noteScreens } from '@/data/api/intentions';
import { getScreenId } from '@/data/helpers/screenId';

/** Tells those who send something which screens are open by now. */
export const useOpenScreens = (navigation: NavigationContainerRefWithCurrent<ParamListBase>) => () => {
  const [state, top] = [navigation.getRootState(), navigation.getCurrentRoute()];
  if (state && top) noteScreens([...listIds(state), getScreenId(top)]);
};

const listIds = ({ routes }: Pick<NavigationState, 'routes'>): string[] =>
  routes.flatMap((route) => [getScreenId(route), ...(route.state ? listIds(route.state as NavigationState) : [])]);
