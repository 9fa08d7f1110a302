import { type ReactNode, useState } from 'react';
import { useIntl } from 'react-intl';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { withSafeAreaProviders } from '@/ui/pages/withSafeAreaProviders';

type ModalSearchProps = ModalProps<{
  /** The location whose records are searched, where they are. */
  organizationId?: string;
  /** Draws what the search finds. */
  render: (search: { searchValue: string; pageWidth: number }) => ReactNode;
}>;

/** Searches what a list page shows; the page itself draws the results. */
function ModalSearchAndroid({ route }: ModalSearchProps) {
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
      {!isStringTrimmedEmpty(searchValue) && route.params.render({ searchValue, pageWidth })}
    </>
  );
}

export default withSafeAreaProviders(ModalSearchAndroid);
