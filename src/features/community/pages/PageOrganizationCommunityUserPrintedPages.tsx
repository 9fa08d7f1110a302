import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { PRINTERS_INTEGRATION_SINDOH } from '@/data/records/organization';
import { PageBodyPrintedPages } from '@/features/membership/sections/PageBodyPrintedPages';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { MemberLoadGate } from '../frames/MemberLoadGate';

export default function PageOrganizationCommunityUserPrintedPages() {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Printing' })} />
      <MemberLoadGate isEnabled={organization.printersIntegrationType === PRINTERS_INTEGRATION_SINDOH}>
        {({ id }) => <PageBodyPrintedPages membershipId={id} />}
      </MemberLoadGate>
    </>
  );
}
