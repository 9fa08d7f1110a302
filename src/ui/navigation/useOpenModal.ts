import { CommonActions, NavigationContainerRefContext } from '@react-navigation/native';
import { useContext } from 'react';
import { closeOverlays } from '@/platform/backButton';

type ModalParameters = ReactNavigation.RootParamList;

/**
 * Opens a modal screen above the tabs from outside any screen, or after the own one has closed. When the screen is
 * open already, it takes the new parameters and keeps its others. A kiosk holds none of the app's screens.
 */
export function useOpenModal() {
  const navigation = useContext(NavigationContainerRefContext);

  return async <Name extends keyof ModalParameters>(name: Name, parameters: ModalParameters[Name] & object) => {
    await closeOverlays();
    const root = navigation?.getRootState();
    const opened = root?.routes.find((route) => route.name === name);
    if (opened) navigation?.dispatch({ ...CommonActions.setParams(parameters), source: opened.key });
    else if (root?.routeNames.includes(name)) navigation?.dispatch(CommonActions.navigate(name, parameters));
  };
}
