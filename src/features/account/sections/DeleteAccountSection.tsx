import { useIntl } from 'react-intl';
import { verifySignOut } from '@/data/calls/verifySignOut';
import { alertSuccess } from '@/data/errors/errors';
import { useAppDispatch } from '@/data/store/hooks';
import { fetchUserDelete } from '../api/fetchUserDelete';
import { SectionConfirmedAction } from './SectionConfirmedAction';

export function DeleteAccountSection({ userRef }: { userRef: string }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  return (
    <SectionConfirmedAction
      header={intl.formatMessage({ id: 'account-section', defaultMessage: 'Account' })}
      footer={intl.formatMessage({ defaultMessage: 'Delete your account along with all personal data.' })}
      label={intl.formatMessage({ defaultMessage: 'Delete' })}
      confirmation={{
        title: intl.formatMessage({ defaultMessage: 'Delete Account' }),
        text: intl.formatMessage({
          defaultMessage:
            'Are you sure you want to delete your account along with all personal data? Your credits will be lost. To get any refunds, cancel your upcoming bookings and tickets first. This action is irreversible.',
        }),
      }}
      action={async () => {
        await dispatch(fetchUserDelete({ userRef })).catch((error) => {
          dispatch(verifySignOut());
          throw error;
        });
        alertSuccess({ text: intl.formatMessage({ defaultMessage: 'You have deleted your account.' }) });
      }}
    />
  );
}
