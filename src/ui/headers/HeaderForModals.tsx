import { HeaderDefaultAndroid, type HeaderDefaultProps } from './HeaderDefaultAndroid';
import { HeaderSearchAndroid, type HeaderSearchProps } from './HeaderSearchAndroid';

interface HeaderForModalsProps extends HeaderDefaultProps {
  /** Puts a search field in the place of the title. */
  searchBar?: Pick<HeaderSearchProps, 'onChange' | 'autoFocus'>;
}

/** The header of every modal screen. */
export function HeaderForModals({ searchBar, rightButtons, ...props }: HeaderForModalsProps) {
  if (searchBar) return <HeaderSearchAndroid {...searchBar} rightButtons={rightButtons} />;
  return <HeaderDefaultAndroid {...props} rightButtons={rightButtons} />;
}
