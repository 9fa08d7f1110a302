import { useIntl } from 'react-intl';
import { fetchDeskDelete } from '@/data/calls/fetchDeskDelete';
import { fetchDesksGet } from '@/data/calls/fetchDesksGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { formatCompanies } from '@/data/selectors/companies';
import { useSelectorDesksByOrganizationIdInProps } from '@/data/selectors/desks';
import { useAppDispatch } from '@/data/store/hooks';
import { getDeskListPrice } from '@/features/desks/rules/deskPrices';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { SectionRecords } from '@/ui/sections/SectionRecords';

/** Desks of a location. Shows the companies that a desk is assigned to, or else its price. */
export function SectionDesks() {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { organization } = useOrganizationContext();
  const organizationId = organization.id;
  const load = useLoad(fetchDesksGet, { organizationId });
  const desks = useSelectorDesksByOrganizationIdInProps({ organizationId });

  return (
    <SectionRecords
      header={intl.formatMessage({ defaultMessage: 'Desks' })}
      records={desks}
      load={load}
      getLabel={({ title }) => title}
      getValue={(desk) =>
        desk.companies?.length ? formatCompanies(intl, desk.companies) : getDeskListPrice({ desk, intl, organization })
      }
      labelAdd={intl.formatMessage({ defaultMessage: 'Add' })}
      onAdd={() => navigation.navigate('ModalOrganizationDeskCreate', { organization })}
      onEdit={(desk) => navigation.navigate('ModalOrganizationDeskEdit', { desk, organization })}
      deletion={{
        title: intl.formatMessage({ defaultMessage: 'Delete Desk' }),
        text: intl.formatMessage({
          id: 'alert-confirmation-organization-desk-delete-text',
          defaultMessage:
            'Are you sure you want to delete this desk? All desk bookings will be deleted without refunds. This action is irreversible.',
        }),
        remove: ({ id }) => dispatch(fetchDeskDelete({ deskId: id })),
      }}
    />
  );
}
