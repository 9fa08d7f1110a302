import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { IconSuccessCheck } from '@/ui/images/IconSuccessCheck';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyResult } from '@/ui/pages/PageBodyResult';

interface KioskResultProps {
  image?: ReactNode;
  largeTitle: string;
  text?: string;
}

/** Success message for a visitor, with a button back to the welcome page. */
export function KioskResult({ image, largeTitle, text }: KioskResultProps) {
  const close = useCloseScreen();
  return (
    <PageBodyResult
      image={image ?? <IconSuccessCheck />}
      largeTitle={largeTitle}
      text={text}
      button={
        <ButtonBigWrapper>
          <ButtonBigPrimary label={useIntl().formatMessage({ defaultMessage: 'Done' })} onTap={close} />
        </ButtonBigWrapper>
      }
    />
  );
}
