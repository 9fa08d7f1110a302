import { useIntl } from 'react-intl';
import { useLoad } from '@/data/hooks/useLoad';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Membership } from '@/data/records/membership';
import { useSelectorCompaniesByOrganizationId } from '@/data/selectors/companies';
import { useAppDispatch } from '@/data/store/hooks';
import { getCompaniesSearchResults } from '@/data/texts/search';
import { Spinner } from '@/ui/images/Spinner';
import { SearchPicker } from '@/ui/modals/SearchPicker';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseOnConflict } from '@/ui/navigation/useCloseOnConflict';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { ButtonFull } from '@/ui/rows/ButtonFull';
import { BUTTON_FULL_ANDROID_SMALL_HEIGHT } from '@/ui/rows/rowHeights';
import { fetchCompaniesGet } from '../api/fetchCompaniesGet';
import { fetchCompanyMembershipAdd } from '../api/fetchCompanyMembershipAdd';
import { getShownCompanyRefs } from '../rules/shownCompanies';

/** Selects a company for a member who has none. */
function ModalOrganizationCommunityUserCompanySelect({
  route,
}: ModalProps<{ membershipSelected: Membership; organizationId: string }>) {
  const { membershipSelected, organizationId } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const closeIfChanged = useCloseOnConflict();
  const companies = useSelectorCompaniesByOrganizationId();

  const load = useLoad(fetchCompaniesGet, { organizationRef: organizationId });

  const { submit, running } = useSubmit(
    (companyId: string) => {
      const seen = getShownCompanyRefs([membershipSelected]);
      return dispatch(fetchCompanyMembershipAdd({ companyId, membershipId: membershipSelected.id, seen })).catch(
        closeIfChanged,
      );
    },
    { onSuccess: useCloseScreen() },
  );

  return (
    <SearchPicker
      load={load}
      items={companies}
      search={getCompaniesSearchResults}
      rowHeight={BUTTON_FULL_ANDROID_SMALL_HEIGHT}
      renderRow={({ id, title }) => (
        <ButtonFull
          isSmallAndroid
          label={title}
          isDisabled={running !== undefined}
          renderIconCustom={running?.[0] === id ? () => <Spinner /> : undefined}
          onTap={() => submit(id)}
        />
      )}
      emptyText={intl.formatMessage({ defaultMessage: 'No companies.' })}
    />
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationCommunityUserCompanySelect);
