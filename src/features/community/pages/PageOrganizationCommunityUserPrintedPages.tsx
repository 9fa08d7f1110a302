import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import { PRINTERS_INTEGRATION_SINDOH } from '@/data/records/organization';
import { PageBodyPrintedPages } from '@/features/membership/sections/PageBodyPrintedPages';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { MemberLadder } from '../frames/MemberLadder';

/** What a member printed, for the administrators. */
export default function PageOrganizationCommunityUserPrintedPages() {
  const intl = useIntl();
  const { organization } = usePlace();
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Printing' })} />
      <MemberLadder isEnabled={organization.printersIntegrationType === PRINTERS_INTEGRATION_SINDOH}>
        {({ id }) => <PageBodyPrintedPages membershipId={id} />}
      </MemberLadder>
    </>
  );
}
