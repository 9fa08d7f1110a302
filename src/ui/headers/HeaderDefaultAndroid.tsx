import { useEffect } from 'react';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { getModalBackOptions } from './getModalBackOptions';
import { HeaderButtonsRow } from './HeaderButtonsRow';
import type { HeaderButton } from './headerButtons';
import { getButtonsWidth, ModalHeaderButtons } from './ModalHeaderButtons';
import { useHeaderOptions } from './useHeaderOptions';

export interface HeaderDefaultProps {
  /** One is enough for the back arrow, which closes the screen; without any the screen closes by its own controls. */
  leftButtons?: HeaderButton[];
  rightButtons?: HeaderButton[];
  titleText?: string;
}

/** Gives the modal screen that draws it its title and header buttons; draws nothing itself. */
export function HeaderDefaultAndroid({ leftButtons = [], rightButtons = [], titleText = '' }: HeaderDefaultProps) {
  const navigation = useNavigation();
  const canGoBack = leftButtons.length > 0;

  useHeaderOptions(
    { titleText, buttons: rightButtons, buttonsWidth: getButtonsWidth(rightButtons), canGoBack },
    (shownButtons) => ({
      ...getModalBackOptions(canGoBack),
      headerTitle: titleText,
      headerRight: () => (
        <HeaderButtonsRow>
          <ModalHeaderButtons buttons={shownButtons} />
        </HeaderButtonsRow>
      ),
    }),
  );

  useEffect(() => {
    if (canGoBack) return undefined;
    // The phone's back key and the browser's back button end here; the screen's own controls don't.
    return navigation.addListener('beforeRemove', (event) => {
      if (event.data.action.type === 'GO_BACK') event.preventDefault();
    });
  }, [canGoBack, navigation]);

  return null;
}
