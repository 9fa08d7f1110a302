import { useIntl } from 'react-intl';
import { refetchPages } from '@/data/api/pageRefetches';
import { alertSuccess } from '@/data/errors/errors';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { User } from '@/data/records/user';
import { useAppDispatch } from '@/data/store/hooks';
import { formatUserName } from '@/data/texts/names';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import { fetchUserBlock } from '../api/fetchUserBlock';
import { fetchUserReport } from '../api/fetchUserReport';
import { fetchUserUnlock } from '../api/fetchUserUnlock';

/** Returns the header buttons to block and report a user. */
export function useUserModerationActions() {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const succeed = (text: string) => {
    alertSuccess({ text });
    // Pages below may also show the user, for example as the attendee of an event.
    refetchPages();
  };

  const block = useConfirmedSubmit(
    (user: User) => ({
      title: intl.formatMessage({ defaultMessage: 'Block User' }),
      subject: formatUserName(user),
      text: intl.formatMessage({
        defaultMessage: 'The blocked user will not be able to see your profile or send you chat messages.',
      }),
    }),
    ({ id }) => dispatch(fetchUserBlock({ userRef: id })),
    () => succeed(intl.formatMessage({ defaultMessage: 'Blocked successfully' })),
  );
  const unblock = useSubmit(({ id }: User) => dispatch(fetchUserUnlock({ userRef: id })), {
    onSuccess: () => succeed(intl.formatMessage({ defaultMessage: 'Unblocked successfully' })),
  });
  const report = useConfirmedSubmit(
    (user: User) => ({
      title: intl.formatMessage({ defaultMessage: 'Report User' }),
      subject: formatUserName(user),
      text: intl.formatMessage({ defaultMessage: 'Do you want to report this user to administrators?' }),
    }),
    ({ id }) => fetchUserReport({ userId: id }),
    () => alertSuccess({ text: intl.formatMessage({ defaultMessage: 'Reported successfully' }) }),
  );

  const isLoading = block.isSubmitting || unblock.isSubmitting || report.isSubmitting;
  const getButtons = (user: User): HeaderButton[] => [
    user.blocked
      ? { label: intl.formatMessage({ defaultMessage: 'Unblock' }), isLoading, onTap: () => unblock.submit(user) }
      : { label: intl.formatMessage({ defaultMessage: 'Block' }), isLoading, onTap: () => block.submit(user) },
    { label: intl.formatMessage({ defaultMessage: 'Report' }), isLoading, onTap: () => report.submit(user) },
  ];
  return { getButtons };
}
