import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { ButtonFilledTonalAndroid } from '@/ui/buttons/ButtonFilledTonalAndroid';
import { PageBodySafeAreaViewColumn } from './PageBodySafeAreaViewColumn';
import { PageBodyScrollView } from './PageBodyScrollView';

interface PageBodyApprovalRequestProps {
  /** Details of the request. */
  children: ReactNode;
  /** If undefined, there are no buttons. */
  actions?: { approve: () => void; reject: () => void };
}

/** A user's request, with buttons to approve or reject it. */
export function PageBodyApprovalRequest({ children, actions }: PageBodyApprovalRequestProps) {
  const intl = useIntl();
  const buttons = actions && (
    <ButtonBigWrapper style={styles.buttons}>
      <ButtonBigPrimary label={intl.formatMessage({ defaultMessage: 'Approve' })} onTap={actions.approve} />
      <ButtonFilledTonalAndroid
        label={intl.formatMessage({ defaultMessage: 'Reject' })}
        onTap={actions.reject}
        style={styles.button}
      />
    </ButtonBigWrapper>
  );
  return (
    <PageBodySafeAreaViewColumn edges={['left', 'right', 'bottom']} footer={buttons}>
      <PageBodyScrollView>{children}</PageBodyScrollView>
    </PageBodySafeAreaViewColumn>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 8, padding: 16 },
  button: { width: '100%' },
});
