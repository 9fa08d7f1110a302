import { CommonActions, NavigationContainerRefContext } from '@react-navigation/native';
import { useContext } from 'react';
import { closeOverlays } from '@/platform/backButton';

type ModalParameters = ReactNavigation.RootParamList;

/**
 * Returns a function that opens a modal screen from outside of any screen, or after the calling screen has closed. If
 * the modal screen is open already, its parameters are updated. Does nothing in a kiosk, which has no modal screens.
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
