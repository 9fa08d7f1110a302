import { useLayoutEffect } from 'react';
import { ActionIconAndroid } from '@/ui/buttons/ActionIconAndroid';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ActionButtonContextMenu } from './ActionButtonContextMenu';
import { HeaderButtonsRow } from './HeaderButtonsRow';
import type { HeaderButton } from './headerButtons';

interface HeaderForPagesProps {
  titleText?: string;
  /** From right to left. */
  rightButtons?: HeaderButton[];
  rightButtonColor?: string;
}

/** Gives the page that draws it its title and header buttons; draws nothing itself. */
export function HeaderForPages({ titleText = '', rightButtons = [], rightButtonColor }: HeaderForPagesProps) {
  const theme = useThemeNative();
  const navigation = useNavigation();
  const color = rightButtonColor ?? theme.onSurface;

  const buttons = [...rightButtons].reverse().map((button) => ({
    ...button,
    onTap: () => (button.href ? navigation.navigateHref({ href: button.href }) : button.onTap?.()),
  }));

  useLayoutEffect(() => {
    navigation.setOptions({
      title: titleText,
      headerRight: () => (
        <HeaderButtonsRow gap={16}>
          {buttons.map(
            ({ icon, label, onTap, enabled, showInContextMenu }) =>
              icon &&
              !showInContextMenu && (
                <ActionIconAndroid
                  key={icon}
                  label={label}
                  iconNameAndroid={icon}
                  color={color}
                  isDisabled={enabled === false}
                  onTap={onTap}
                />
              ),
          )}
          <ActionButtonContextMenu
            buttons={buttons.filter(({ icon, showInContextMenu }) => !icon || showInContextMenu)}
            color={color}
          />
        </HeaderButtonsRow>
      ),
    });
  });

  return null;
}
