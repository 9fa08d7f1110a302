import { useIntl } from 'react-intl';
import { getVisibilityLabel } from '@/data/access/visibilityLabels';
import { VISIBILITY_TYPES_ARRAY } from '@/data/records/visibility';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import { SectionGroupSwitch } from '@/ui/inputs/SectionGroupSwitch';
import { getSelectItems } from '@/ui/inputs/selectItems';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { IntegrationProps } from './integrationProps';
import { SectionAccount } from './SectionAccount';
import { SelectServiceOption } from './SelectServiceOption';

export function KisiIntegration({ account, connection }: IntegrationProps) {
  const intl = useIntl();
  const access = intl.formatMessage({ defaultMessage: 'Access' });
  return (
    <>
      <SectionAccount>
        <ButtonFullWithPhoto
          label={account.userName ?? ''}
          description={account.userEmail}
          photoUrl={account.userImage}
        />
        <ListItemLabelValue
          label={intl.formatMessage({ defaultMessage: 'Organization Name' })}
          value={account.organizationName}
        />
        <ListItemLabelValue
          label={intl.formatMessage({ defaultMessage: 'Organization Domain' })}
          value={account.domain}
        />
      </SectionAccount>
      <SectionGroupSwitch
        label={intl.formatMessage({ defaultMessage: 'Kisi Emails' })}
        textHelper={intl.formatMessage({
          defaultMessage: "Send Kisi's invitation and access notification emails to users explaining how Kisi works.",
        })}
        isChecked={Boolean(account.notifyEnabled)}
        onChange={(notifyEnabled) => connection.change({ notifyEnabled })}
      />
      <SectionGroupSelect
        header={access}
        label={intl.formatMessage({ defaultMessage: 'Visibility' })}
        textHelper={intl.formatMessage({ defaultMessage: 'Select who can see the {page} page.' }, { page: access })}
        items={getSelectItems(intl, VISIBILITY_TYPES_ARRAY, getVisibilityLabel)}
        selected={account.kisiAccessVisibilityType as (typeof VISIBILITY_TYPES_ARRAY)[number]}
        onChange={(kisiAccessVisibilityType) => connection.change({ kisiAccessVisibilityType })}
      />
      <SectionGroup>
        <SelectServiceOption
          connection={connection}
          label="Place"
          textHelper={intl.formatMessage({ defaultMessage: 'Show locks only from the selected Place.' })}
        />
      </SectionGroup>
    </>
  );
}
