import { type ParamListBase, useNavigation as useLibraryNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { type NavigateHrefOptions, navigateHref } from './navigateHref';

type ModalParameters = ReactNavigation.RootParamList;
type NavigateArguments<Parameters> = undefined extends Parameters
  ? [parameters?: Parameters]
  : [parameters: Parameters];

export interface Navigation extends Omit<NativeStackNavigationProp<ParamListBase>, 'navigate'> {
  /** Opens a modal screen. */
  navigate<Name extends keyof ModalParameters>(
    name: Name,
    ...parameters: NavigateArguments<ModalParameters[Name]>
  ): void;
  /** Opens a page by its link, see `getPageLink`. */
  navigateHref(request: Omit<NavigateHrefOptions, 'navigation'>): void;
}

/** Returns the navigation object of the current screen. */
export function useNavigation(): Navigation {
  const navigation = useLibraryNavigation<NativeStackNavigationProp<ParamListBase>>();
  return { ...navigation, navigateHref: (request) => navigateHref({ ...request, navigation }) };
}
