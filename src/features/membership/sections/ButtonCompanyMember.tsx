import { useIntl } from 'react-intl';
import { isSameId } from '@/data/comparison/ids';
import { useAutosaveFields } from '@/data/hooks/useAutosaveFields';
import { type Membership, USER_COMPANY_MANAGER, USER_COMPANY_MEMBER } from '@/data/records/membership';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { isCompanyManager } from '@/features/membership/rules/permissions';
import { ActionIconMoreWithItems } from '@/ui/buttons/ActionIconMoreWithItems';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';
import { fetchMembershipCompanyDelete } from '../api/fetchMembershipCompanyDelete';
import { useRemoveMember } from './useRemoveMember';

interface ButtonCompanyMemberProps {
  member: Membership;
  /** Name of the member, distinguishable from others in the list. */
  name: string | undefined;
  href: string | undefined;
  canRemove: boolean;
  canAppoint?: boolean;
  /** Called after the user has removed themselves from the company. */
  onLeft?: () => void;
}

/** A row in the list of a company's members, with a menu to remove the member or change their role. */
export function ButtonCompanyMember({
  member,
  name = '',
  href,
  canRemove,
  canAppoint = false,
  onLeft,
}: ButtonCompanyMemberProps) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { id: membershipId, companyRef, type, user } = member;
  const isManager = isCompanyManager({ membership: member });

  const change = useAutosaveFields<Membership>('membership', String(membershipId), name, { companyRef, type });
  const isRoleUnsaved = useAppSelector(({ draftsReducers }) =>
    draftsReducers.fields.some((field) => isSameId(field.id, membershipId) && field.name === 'companyPermission'),
  );
  const removal = useRemoveMember({
    text: intl.formatMessage({ defaultMessage: 'Are you sure you want to remove the user?' }),
    remove: async ({ companyPermission, companyRef }) => {
      await dispatch(fetchMembershipCompanyDelete({ membershipId, seen: { companyPermission, companyRef } }));
      onLeft?.();
    },
    onSuccess: animateEaseInEaseOutIOS,
  });

  const appoint = {
    label: isManager
      ? intl.formatMessage({ defaultMessage: 'Make Member' })
      : intl.formatMessage({ defaultMessage: 'Make Manager' }),
    onTap: () => {
      animateEaseInEaseOutIOS();
      change({ companyPermission: isManager ? USER_COMPANY_MEMBER : USER_COMPANY_MANAGER });
    },
  };
  const remove = {
    label: intl.formatMessage({ defaultMessage: 'Remove' }),
    isDestructive: true,
    // Wait until a role change is saved, because the server rejects the removal if the role differs from the one shown
    // to the user.
    isDisabled: isRoleUnsaved,
    isLoading: removal.isSubmitting,
    onTap: () => removal.submit(member),
  };

  return (
    <ButtonFullWithPhoto
      label={name}
      photoUrl={user?.photoUrl}
      description={isManager ? intl.formatMessage({ defaultMessage: 'Manager' }) : undefined}
      href={href}
      buttonRight={canRemove && <ActionIconMoreWithItems items={canAppoint ? [appoint, remove] : [remove]} />}
    />
  );
}
