import { useEffect } from 'react';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { getModalBackOptions } from './getModalBackOptions';
import { HeaderButtonsRow } from './HeaderButtonsRow';
import type { HeaderButton } from './headerButtons';
import { getButtonsWidth, ModalHeaderButtons } from './ModalHeaderButtons';
import { useHeaderOptions } from './useHeaderOptions';

export interface HeaderDefaultProps {
  /**
   * If there is any, the header has a back arrow that closes the screen. Otherwise only the screen's own controls close
   * it.
   */
  leftButtons?: HeaderButton[];
  rightButtons?: HeaderButton[];
  titleText?: string;
}

/** Sets the title and the header buttons of its modal screen. Renders nothing itself. */
export function HeaderDefaultAndroid({ leftButtons = [], rightButtons = [], titleText = '' }: HeaderDefaultProps) {
  const navigation = useNavigation();
  const canGoBack = leftButtons.length > 0;

  useHeaderOptions(
    { titleText, buttons: rightButtons, buttonsWidth: getButtonsWidth(rightButtons), canGoBack },
    (shownButtons) => ({
      ...getModalBackOptions(canGoBack),
      headerRight: () => (
        <HeaderButtonsRow>
          <ModalHeaderButtons buttons={shownButtons} />
        </HeaderButtonsRow>
      ),
    }),
  );

  useEffect(() => {
    if (canGoBack) return undefined;
    // Block Android's back button and the browser's. The screen's own controls still work.
    return navigation.addListener('beforeRemove', (event) => {
      if (event.data.action.type === 'GO_BACK') event.preventDefault();
    });
  }, [canGoBack, navigation]);

  return null;
}
