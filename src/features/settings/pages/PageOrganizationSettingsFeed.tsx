import { useIntl } from 'react-intl';
import { getVisibilityLabel } from '@/data/access/visibilityLabels';
import { VISIBILITY_TYPES_ARRAY } from '@/data/records/visibility';
import { getSelectItems } from '@/ui/inputs/selectItems';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SettingSelect } from '../sections/SettingSelect';
import { SettingsPage } from '../sections/SettingsPage';
import { VisibilitySetting } from '../sections/VisibilitySetting';

export default function PageOrganizationSettingsFeed() {
  const intl = useIntl();
  const permissions = [
    { field: 'streamPostPermissionType', label: intl.formatMessage({ defaultMessage: 'Posting' }) },
    { field: 'streamCommentsVisibilityType', label: intl.formatMessage({ defaultMessage: 'Viewing Comments' }) },
    { field: 'streamCommentPermissionType', label: intl.formatMessage({ defaultMessage: 'Commenting' }) },
  ] as const;

  return (
    <SettingsPage
      title={intl.formatMessage({ defaultMessage: 'Feed' })}
      feature={{
        field: 'streamEnabled',
        iconLeftNameAndroid: 'mms',
        textHelper: intl.formatMessage({ defaultMessage: 'Users can discover Feed.' }),
      }}
    >
      <VisibilitySetting field="streamVisibilityType" />
      <SectionGroup header={intl.formatMessage({ defaultMessage: 'Permissions' })}>
        {permissions.map((permission) => (
          <SettingSelect
            {...permission}
            key={permission.field}
            items={getSelectItems(intl, VISIBILITY_TYPES_ARRAY, getVisibilityLabel)}
          />
        ))}
      </SectionGroup>
    </SettingsPage>
  );
}
