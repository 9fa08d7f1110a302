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
  /** The screen closes unless told otherwise. */
  onClose?: () => void;
}

/** Tells of a payment that failed or still has to arrive; from here it only goes back. */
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
