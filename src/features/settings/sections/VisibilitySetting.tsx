import { useIntl } from 'react-intl';
import { getVisibilityLabel, getVisibilityPageDescription } from '@/data/access/visibilityLabels';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Organization } from '@/data/records/organization';
import { VISIBILITY_TYPE_PUBLIC, VISIBILITY_TYPES_ARRAY } from '@/data/records/visibility';
import { getSelectItems } from '@/ui/inputs/selectItems';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SettingSelect, type SettingSelectProps } from './SettingSelect';

type VisibilityLevel = (typeof VISIBILITY_TYPES_ARRAY)[number];

interface VisibilitySettingProps extends Pick<SettingSelectProps<VisibilityLevel>, 'iconLeftNameAndroid'> {
  field: keyof Organization & `${string}VisibilityType`;
  /** Whether the page is for members of the network only, and can't be made public. */
  isForMembers?: boolean;
}

/** Sets who can see the page of a feature. */
export function VisibilitySetting({ field, isForMembers = false, ...select }: VisibilitySettingProps) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const levels = VISIBILITY_TYPES_ARRAY.filter((level) => !isForMembers || level !== VISIBILITY_TYPE_PUBLIC);
  return (
    <SectionGroup footer={getVisibilityPageDescription(intl, organization[field])}>
      <SettingSelect
        {...select}
        field={field}
        label={intl.formatMessage({ defaultMessage: 'Visibility' })}
        items={getSelectItems(intl, levels, getVisibilityLabel)}
      />
    </SectionGroup>
  );
}
