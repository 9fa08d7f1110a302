import { HeaderDefaultAndroid, type HeaderDefaultProps } from './HeaderDefaultAndroid';
import { HeaderSearchAndroid, type HeaderSearchProps } from './HeaderSearchAndroid';

interface HeaderForModalsProps extends HeaderDefaultProps {
  /** Replaces the title with a search field. */
  searchBar?: Pick<HeaderSearchProps, 'onChange' | 'autoFocus'>;
}

export function HeaderForModals({ searchBar, rightButtons, ...props }: HeaderForModalsProps) {
  if (searchBar) return <HeaderSearchAndroid {...searchBar} rightButtons={rightButtons} />;
  return <HeaderDefaultAndroid {...props} rightButtons={rightButtons} />;
}
