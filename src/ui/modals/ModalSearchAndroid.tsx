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
  /** The location whose records are searched, where they are. */
  organizationId?: string;
  /** The request for these records. Until it has succeeded, "Nothing found." may be wrong. */
  load?: Observable<SectionLoadState>;
  /** Draws what the search finds. */
  render: (search: { searchValue: string; pageWidth: number }) => ReactNode;
}>;

/** Searches what a list page shows; the page itself draws the results. */
function ModalSearchAndroid({ route }: ModalSearchProps) {
  const { load = loaded, render } = route.params;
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

const loaded = createObservable(undefined);

export default withSafeAreaProviders(ModalSearchAndroid);
