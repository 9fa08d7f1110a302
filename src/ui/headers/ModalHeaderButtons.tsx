import { PixelRatio } from 'react-native';
import { ActionIconAndroid } from '@/ui/buttons/ActionIconAndroid';
import { ButtonContainedAndroid } from '@/ui/buttons/ButtonContainedAndroid';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { estimateTextWidth } from './getFittingTitleSize';
import type { HeaderButton } from './headerButtons';

/** Header buttons of a modal screen. Render them inside of a `HeaderButtonsRow`. */
export function ModalHeaderButtons({ buttons }: { buttons: HeaderButton[] }) {
  const theme = useThemeNative();

  return (
    <>
      {buttons.map(({ icon, label, onTap, enabled, isLoading }) =>
        icon ? (
          <ActionIconAndroid
            key={label}
            label={label}
            iconNameAndroid={icon}
            color={theme.onSurface}
            isDisabled={enabled === false}
            isLoading={isLoading}
            onTap={onTap}
          />
        ) : (
          <ButtonContainedAndroid
            key={label}
            label={label}
            isDisabled={enabled === false}
            isLoading={isLoading}
            onTap={onTap}
          />
        ),
      )}
    </>
  );
}

/** Estimates the total width of header buttons. Buttons without an icon are as wide as their label. */
export const getButtonsWidth = (buttons: HeaderButton[]) =>
  buttons.reduce(
    (width, { icon, label }) => width + (icon ? 40 : 48 + estimateTextWidth(label, 14 * PixelRatio.getFontScale())),
    0,
  );
