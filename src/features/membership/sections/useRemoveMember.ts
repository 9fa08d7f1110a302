import { useIntl } from 'react-intl';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { fetchMembershipsCompanyGet } from '@/data/calls/fetchMembershipsCompanyGet';
import { isSameId } from '@/data/comparison/ids';
import { waitWithProgress } from '@/data/forms/waitWithProgress';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Membership } from '@/data/records/membership';
import { useAppDispatch } from '@/data/store/hooks';
import { formatUserName } from '@/data/texts/names';
import { join } from '@/data/texts/texts';
import { getCancelledBookingsWarning } from '../rules/getCancelledBookingsWarning';
import { getLastManagerWarning } from '../rules/getLastManagerWarning';
import { isCompanyManager } from '../rules/permissions';

interface RemoveMemberOptions<Result> {
  /** The question in the confirmation dialog. */
  text: string;
  remove: (member: Membership) => Promise<Result>;
  onSuccess: (result: Result) => void;
}

/**
 * Returns a submit function that removes a member from their company or the location. The confirmation also warns of
 * current consequences, such as a company without a manager.
 */
export function useRemoveMember<Result>({ text, remove, onSuccess }: RemoveMemberOptions<Result>) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { isAdmin, membership } = useOrganizationContext();

  const getOwnNote = (people: Membership[]) =>
    people.some((each) => isCompanyManager({ membership: each }) && !isSameId(each.id, membership?.id))
      ? undefined
      : intl.formatMessage({
          defaultMessage:
            'You are the only manager of the company. If you remove yourself, only an administrator can appoint another one.',
        });
  const readNotes = async (leaver: Membership) => {
    const { companyRef: companyId } = leaver;
    if (!companyId) return [];
    const [{ payload: found }, { payload: people }] = await Promise.all([
      dispatch(fetchCompanyGet({ companyId })),
      dispatch(fetchMembershipsCompanyGet({ companyId })),
    ]);
    return [
      isSameId(leaver.id, membership?.id) && !isAdmin
        ? getOwnNote(people.memberships)
        : getLastManagerWarning(intl, found.company, people.memberships, [leaver]),
      getCancelledBookingsWarning(intl, found.company),
    ];
  };

  const removal = useConfirmedSubmit(
    ({ user }: Membership, notes: (string | undefined)[]) => ({
      title: intl.formatMessage({ defaultMessage: 'Remove User' }),
      subject: formatUserName(user),
      text: join([text, ...notes]),
    }),
    remove,
    onSuccess,
  );
  const { submit } = useSubmit(async (leaver: Membership) =>
    removal.submit(leaver, await waitWithProgress(readNotes(leaver))),
  );
  return { submit, isSubmitting: removal.isSubmitting };
}
