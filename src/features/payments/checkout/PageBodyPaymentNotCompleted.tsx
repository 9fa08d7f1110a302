import { useIntl } from 'react-intl';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { ButtonOutlinedAndroid } from '@/ui/buttons/ButtonOutlinedAndroid';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyResult } from '@/ui/pages/PageBodyResult';
import { stateColors } from '@/ui/theme/stateColors';

interface PageBodyPaymentNotCompletedProps {
  iconName: 'warning' | 'pending';
  title: string;
  text: string;
  /** Closes the screen by default. */
  onClose?: () => void;
}

/** Shows that a payment has failed or is still pending, with a button to go back. */
export function PageBodyPaymentNotCompleted({ iconName, onClose, ...texts }: PageBodyPaymentNotCompletedProps) {
  const intl = useIntl();
  const closeScreen = useCloseScreen();
  return (
    <PageBodyResult
      {...texts}
      image={<MaterialIcon name={iconName} size={60} color={stateColors.warning} />}
      button={
        <ButtonBigWrapper>
          <ButtonOutlinedAndroid
            label={intl.formatMessage({ defaultMessage: 'Go Back' })}
            onTap={onClose ?? closeScreen}
          />
        </ButtonBigWrapper>
      }
    />
  );
}
