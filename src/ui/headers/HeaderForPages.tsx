import { ActionIconAndroid } from '@/ui/buttons/ActionIconAndroid';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ActionButtonContextMenu } from './ActionButtonContextMenu';
import { HeaderButtonsRow } from './HeaderButtonsRow';
import type { HeaderButton } from './headerButtons';
import { useHeaderOptions } from './useHeaderOptions';

interface HeaderForPagesProps {
  titleText?: string;
  /** Ordered from right to left. */
  rightButtons?: HeaderButton[];
  rightButtonColor?: string;
  /**
   * Whether the navigator has set the title already. The buttons are then rendered with low priority, so that they
   * don't delay the page.
   */
  isTitleSetByNavigator?: boolean;
}

/** Sets the title and the header buttons of its page. Renders nothing itself. */
export function HeaderForPages({
  titleText = '',
  rightButtons = [],
  rightButtonColor,
  isTitleSetByNavigator = false,
}: HeaderForPagesProps) {
  const theme = useThemeNative();
  const navigation = useNavigation();
  const color = rightButtonColor ?? theme.onSurface;

  const buttons = [...rightButtons].reverse().map((button) => ({
    ...button,
    onTap: () => (button.href ? navigation.navigateHref({ href: button.href }) : button.onTap?.()),
  }));

  const icons = buttons.filter(({ icon, showInContextMenu }) => icon && !showInContextMenu);
  const hasMenu = icons.length < buttons.length;
  const buttonsWidth = (icons.length + Number(hasMenu)) * (ICON_WIDTH + GAP);

  useHeaderOptions({ titleText, isTitleSetByNavigator, buttons, buttonsWidth, color }, (shownButtons) => ({
    headerRight: () => (
      <HeaderButtonsRow gap={GAP}>
        {shownButtons.map(
          ({ icon, label, onTap, enabled, isLoading, showInContextMenu }) =>
            icon &&
            !showInContextMenu && (
              <ActionIconAndroid
                key={icon}
                label={label}
                iconNameAndroid={icon}
                color={color}
                isDisabled={enabled === false}
                isLoading={isLoading}
                onTap={onTap}
              />
            ),
        )}
        <ActionButtonContextMenu
          buttons={shownButtons.filter(({ icon, showInContextMenu }) => !icon || showInContextMenu)}
          color={color}
        />
      </HeaderButtonsRow>
    ),
  }));

  return null;
}

const ICON_WIDTH = 40;
const GAP = 16;
