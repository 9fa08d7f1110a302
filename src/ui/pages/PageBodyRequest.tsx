import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { ButtonFilledTonalAndroid } from '@/ui/buttons/ButtonFilledTonalAndroid';
import { PageBodySafeAreaViewColumn } from './PageBodySafeAreaViewColumn';
import { PageBodyScrollView } from './PageBodyScrollView';

interface PageBodyRequestProps {
  /** What is asked for, and by whom. */
  children: ReactNode;
  /** Without them nothing can be decided. */
  decision?: { approve: () => void; reject: () => void };
}

/** Somebody's request, which waits for the viewer's answer. */
export function PageBodyRequest({ children, decision }: PageBodyRequestProps) {
  const intl = useIntl();
  const buttons = decision && (
    <ButtonBigWrapper style={styles.buttons}>
      <ButtonBigPrimary label={intl.formatMessage({ defaultMessage: 'Approve' })} onTap={decision.approve} />
      <ButtonFilledTonalAndroid
        label={intl.formatMessage({ defaultMessage: 'Reject' })}
        onTap={decision.reject}
        style={styles.button}
      />
    </ButtonBigWrapper>
  );
  return (
    <PageBodySafeAreaViewColumn edges={['left', 'right', 'bottom']} foot={buttons}>
      <PageBodyScrollView>{children}</PageBodyScrollView>
    </PageBodySafeAreaViewColumn>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 8, padding: 16 },
  button: { width: '100%' },
});
