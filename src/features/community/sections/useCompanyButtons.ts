import { useIntl } from 'react-intl';
import { refetchPages } from '@/data/api/pageRefetches';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useConfirmedSubmitWithRefetch } from '@/data/hooks/useConfirmedSubmitWithRefetch';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import { useAppDispatch } from '@/data/store/hooks';
import { getPageEditButton, type HeaderButton } from '@/ui/headers/headerButtons';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fetchCompanyDelete } from '../api/fetchCompanyDelete';
import { getCompanyDeletionText } from '../rules/companyDeletion';
import { getShownMembers } from '../rules/shownCompanies';

/** Returns the header buttons with which administrators edit and delete a company. */
export function useCompanyButtons(
  company: Company | undefined,
  members: Membership[],
): { buttons: HeaderButton[]; isDeleting: boolean } {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { isAdmin, membership, organization } = useOrganizationContext();
  const close = useCloseScreen();

  const { submit: remove, isSubmitting: isDeleting } = useConfirmedSubmitWithRefetch({
    getConfirmation: (deletion: { company: Company; deleteMemberships: boolean }) => ({
      title: intl.formatMessage({ defaultMessage: 'Remove Company' }),
      subject: deletion.company.title,
      text: getCompanyDeletionText({ ...deletion, intl, members, organization }),
    }),
    refetch: async ({ company: { id: companyId }, deleteMemberships }) => ({
      company: (await dispatch(fetchCompanyGet({ companyId }))).payload.company,
      deleteMemberships,
    }),
    submit: async ({ company: { id: companyId }, deleteMemberships }) => {
      const isOwn =
        deleteMemberships && membership && 'companyRef' in membership && membership.companyRef === companyId;
      await dispatch(fetchCompanyDelete({ companyId, deleteMemberships, seen: getShownMembers(members) }));
      return isOwn;
    },
    onSuccess: (isOwn) => {
      // If the user has left the location, too, they can't see the community any more.
      if (isOwn) navigation.popToTop();
      else close();
      // The server has also deleted the company's requests to add members.
      refetchPages();
    },
  });

  if (!company || !isAdmin) return { buttons: [], isDeleting };

  const enabled = !isDeleting;
  const edit = () => navigation.navigate('ModalOrganizationCommunityCompanySettings', { company, organization });
  const deletions: HeaderButton[] = [
    {
      enabled,
      isDestructive: true,
      label: intl.formatMessage({ defaultMessage: 'Delete with users' }),
      onTap: () => remove({ company, deleteMemberships: true }),
    },
    {
      enabled,
      isDestructive: true,
      label: intl.formatMessage({ defaultMessage: 'Delete' }),
      onTap: () => remove({ company, deleteMemberships: false }),
    },
  ];
  return {
    buttons: [getPageEditButton({ intl, enabled, onTap: edit }), ...(company.deleteDate ? [] : deletions)],
    isDeleting,
  };
}
