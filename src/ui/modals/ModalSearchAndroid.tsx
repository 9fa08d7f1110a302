import { type ReactNode, useState } from 'react';
import { useIntl } from 'react-intl';
import { useObservableValue } from '@/data/hooks/useObservable';
import { createObservable, type Observable } from '@/data/store/createObservable';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { withSafeAreaProviders } from '@/ui/pages/withSafeAreaProviders';
import { SearchLoadContext } from '@/ui/sections/SearchLoadContext';
import type { SectionLoadState } from '@/ui/sections/SectionLoadStatus';

type ModalSearchProps = ModalProps<{
  /** Location of the records, if they belong to one. */
  organizationId?: string;
  /** Request for the records. While it is loading or has failed, its state is shown instead of "Nothing found." */
  load?: Observable<SectionLoadState>;
  /** Renders the search results. */
  render: (search: { searchValue: string; pageWidth: number }) => ReactNode;
}>;

/** Search screen for a list page. The page renders the results itself. */
function ModalSearchAndroid({ route }: ModalSearchProps) {
  const { load = loadedState, render } = route.params;
  const intl = useIntl();
  const close = useCloseScreen();
  const pageWidth = usePageWidth();
  const [searchValue, setSearchValue] = useState('');

  return (
    <>
      <HeaderForModals
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
        searchBar={{ onChange: setSearchValue, autoFocus: true }}
      />
      <SearchLoadContext value={useObservableValue(load)}>
        {!isStringTrimmedEmpty(searchValue) && render({ searchValue, pageWidth })}
      </SearchLoadContext>
    </>
  );
}

const loadedState = createObservable(undefined);

export default withSafeAreaProviders(ModalSearchAndroid);
