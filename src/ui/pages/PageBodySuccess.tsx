import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { IconSuccessCheck } from '@/ui/images/IconSuccessCheck';
import { PageBodyResult } from './PageBodyResult';

interface PageBodySuccessProps {
  title?: string;
  text: string;
  onDone: () => void;
  /** Further actions, shown below "Done". */
  children?: ReactNode;
}

/** Shown when the task of a dialog is completed. */
export function PageBodySuccess({ title, text, onDone, children }: PageBodySuccessProps) {
  const intl = useIntl();
  return (
    <PageBodyResult
      image={<IconSuccessCheck />}
      title={title ?? intl.formatMessage({ defaultMessage: 'Good job!' })}
      text={text}
      button={
        <>
          <ButtonBigWrapper>
            <ButtonBigPrimary label={intl.formatMessage({ defaultMessage: 'Done' })} onTap={onDone} />
          </ButtonBigWrapper>
          {children}
        </>
      }
    />
  );
}
