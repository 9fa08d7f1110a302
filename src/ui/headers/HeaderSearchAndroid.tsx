import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import type { TextInput } from 'react-native';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import { ActionIconAndroid } from '@/ui/buttons/ActionIconAndroid';
import { focusLater } from '@/ui/inputs/focusLater';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { HeaderButtonsRow } from './HeaderButtonsRow';
import { HeaderSearchInput } from './HeaderSearchInput';
import type { HeaderButton } from './headerButtons';
import { getButtonsWidth, ModalHeaderButtons } from './ModalHeaderButtons';
import { modalBackOptions } from './modalBackOptions';

export interface HeaderSearchProps {
  /** Gets the text once nothing was typed for 200 ms, beginning with the empty one. */
  onChange: (text: string) => void;
  autoFocus?: boolean;
  rightButtons?: HeaderButton[];
}

/** Puts a search field into the header of the modal screen that draws it; draws nothing itself. */
export function HeaderSearchAndroid({ onChange, autoFocus = false, rightButtons = [] }: HeaderSearchProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const navigation = useNavigation();
  const pageWidth = usePageWidth();
  const input = useRef<TextInput>(null);
  const [text, setText] = useState('');
  const isFilled = !isStringTrimmedEmpty(text);

  const report = useEffectEvent(onChange);
  useEffect(() => {
    const timer = setTimeout(() => report(text), 200);
    return () => clearTimeout(timer);
  }, [text]);

  const focusAtStart = useEffectEvent(() => autoFocus && focusLater(input));
  useEffect(() => void focusAtStart(), []);

  const clear = () => {
    input.current?.clear();
    setText('');
    focusLater(input);
  };

  useLayoutEffect(() => {
    const buttonsWidth = getButtonsWidth(rightButtons) + (isFilled ? 40 : 0);
    navigation.setOptions({
      ...modalBackOptions(true),
      headerTitle: () => (
        <HeaderSearchInput ref={input} width={pageWidth - BACK_ARROW_WIDTH - buttonsWidth} onChangeText={setText} />
      ),
      headerRight: () => (
        <HeaderButtonsRow>
          {isFilled && (
            <ActionIconAndroid
              label={intl.formatMessage({ defaultMessage: 'Clear' })}
              iconNameAndroid="clear"
              color={theme.onSurface}
              onTap={clear}
            />
          )}
          <ModalHeaderButtons buttons={rightButtons} />
        </HeaderButtonsRow>
      ),
    });
  });

  return null;
}

const BACK_ARROW_WIDTH = 72;
