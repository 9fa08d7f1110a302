import { ActionIconAndroid } from '@/ui/buttons/ActionIconAndroid';
import { ButtonContainedAndroid } from '@/ui/buttons/ButtonContainedAndroid';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import type { HeaderButton } from './headerButtons';

/** The buttons of a modal screen's header, for its `HeaderButtonsRow`. */
export function ModalHeaderButtons({ buttons }: { buttons: HeaderButton[] }) {
  const theme = useThemeNative();

  return (
    <>
      {buttons.map(({ icon, label, onTap, enabled }) =>
        icon ? (
          <ActionIconAndroid
            key={label}
            label={label}
            iconNameAndroid={icon}
            color={theme.onSurface}
            isDisabled={enabled === false}
            onTap={onTap}
          />
        ) : (
          <ButtonContainedAndroid key={label} label={label} isDisabled={enabled === false} onTap={onTap} />
        ),
      )}
    </>
  );
}
