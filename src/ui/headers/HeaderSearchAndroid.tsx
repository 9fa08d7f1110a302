import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import type { TextInput } from 'react-native';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { focusAfterRender } from '@/ui/inputs/focusAfterRender';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { getModalBackOptions } from './getModalBackOptions';
import { HeaderButtonsRow } from './HeaderButtonsRow';
import { HeaderSearchInput } from './HeaderSearchInput';
import type { HeaderButton } from './headerButtons';
import { getButtonsWidth, ModalHeaderButtons } from './ModalHeaderButtons';
import { useHeaderOptions } from './useHeaderOptions';

export interface HeaderSearchProps {
  /** Called 200 ms after the last keystroke, and once with an empty text after mounting. */
  onChange: (text: string) => void;
  autoFocus?: boolean;
  rightButtons?: HeaderButton[];
}

/** Puts a search field into the header of its modal screen. Renders nothing itself. */
export function HeaderSearchAndroid({ onChange, autoFocus = false, rightButtons = [] }: HeaderSearchProps) {
  const intl = useIntl();
  const input = useRef<TextInput>(null);
  const [text, setText] = useState('');
  const isFilled = !isStringTrimmedEmpty(text);

  const report = useEffectEvent(onChange);
  useEffect(() => {
    const timer = setTimeout(() => report(text), 200);
    return () => clearTimeout(timer);
  }, [text]);

  const focusAtStart = useEffectEvent(() => autoFocus && focusAfterRender(input));
  useEffect(() => void focusAtStart(), []);

  const clear = () => {
    input.current?.clear();
    setText('');
    focusAfterRender(input);
  };

  const buttons = isFilled
    ? [
        { icon: 'clear' as const, label: intl.formatMessage({ defaultMessage: 'Clear' }), onTap: clear },
        ...rightButtons,
      ]
    : rightButtons;
  const buttonsWidth = getButtonsWidth(rightButtons) + (isFilled ? 40 : 0);
  const inputWidth = usePageWidth() - BACK_ARROW_WIDTH - buttonsWidth;

  useHeaderOptions({ titleText: '', buttons, inputWidth }, (shownButtons) => ({
    ...getModalBackOptions(true),
    headerTitle: () => <HeaderSearchInput ref={input} width={inputWidth} onChangeText={setText} />,
    headerRight: () => (
      <HeaderButtonsRow>
        <ModalHeaderButtons buttons={shownButtons} />
      </HeaderButtonsRow>
    ),
  }));

  return null;
}

const BACK_ARROW_WIDTH = 72;
