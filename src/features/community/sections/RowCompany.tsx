import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Company } from '@/data/records/company';
import { IconWarningWithMarginLeft } from '@/ui/images/IconWarningWithMarginLeft';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { Button3Lines } from '@/ui/rows/Button3Lines';
import { ButtonFull } from '@/ui/rows/ButtonFull';
import { ButtonLabelWithBadges } from '@/ui/text/ButtonLabelWithBadges';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getSubscriberRowLines, getSubscriberWarning } from '../rules/payers';
import { TableRowSubscriber } from './TableRowSubscriber';
import { TableText } from './TableText';
import { useIsTableLayout } from './useIsTableLayout';

/** A company with information from the list of members. */
export interface CompanyWithMemberCounts extends Company {
  /** Whether the company has no manager, so that nobody takes care of its invoices. */
  noManagers?: boolean;
}

interface RowCompanyProps {
  company: CompanyWithMemberCounts;
  isNonmember?: boolean;
  onPlanAssignTap?: () => void;
}

/** A company in a list. Only administrators see its warnings and subscription. */
export function RowCompany({ company, isNonmember = false, onPlanAssignTap }: RowCompanyProps) {
  const { id, title } = company;
  const intl = useIntl();
  const theme = useThemeNative();
  const { organization, isAdmin } = useOrganizationContext();
  const isTable = useIsTableLayout();
  const href = getPageLink('/suite/organizations/:organizationId/community/companies/:companyId', {
    organizationId: organization.id,
    companyId: id,
  });
  const warning = getSubscriberWarning(intl, organization, company);
  const badge = warning && <IconWarningWithMarginLeft label={warning} />;

  if (!isAdmin) return <ButtonFull label={title} href={href} />;
  if (!isTable)
    return (
      <Button3Lines
        line1Text={title}
        renderLine1Text={(label) => <ButtonLabelWithBadges label={label}>{badge}</ButtonLabelWithBadges>}
        {...getSubscriberRowLines({ intl, theme, organization, subscriber: company, isNonmember })}
        href={href}
      />
    );
  return (
    <TableRowSubscriber
      subscriber={company}
      link={{ href, label: title }}
      isNonmember={isNonmember}
      onPlanAssignTap={onPlanAssignTap}
      name={
        <View style={styles.texts}>
          <ButtonLabelWithBadges label={<TableText numberOfLines={1}>{title}</TableText>}>
            {badge}
          </ButtonLabelWithBadges>
          {!isNonmember && <CompanyMemberCount company={company} />}
        </View>
      }
    />
  );
}

/** The number of a company's members, with a warning if there are none, or no managers. */
function CompanyMemberCount({ company: { membershipsCount, noManagers } }: { company: CompanyWithMemberCounts }) {
  const intl = useIntl();
  const theme = useThemeNative();
  if (membershipsCount === undefined) return null;
  if (membershipsCount === 0)
    return <TableText styleColor={theme.warningText}>{intl.formatMessage({ defaultMessage: 'No Users' })}</TableText>;

  const color = noManagers ? theme.warningText : theme.onSurfaceVariant;
  const users = `${intl.formatMessage({ defaultMessage: 'Users' })}: ${membershipsCount}`;
  const warning = `, ${intl.formatMessage({ defaultMessage: 'No Managers' })}`;
  return (
    <View accessible role="img" aria-label={noManagers ? users + warning : users} style={styles.line}>
      <TableText styleColor={color}>{membershipsCount}</TableText>
      <MaterialIcon name="person-outline" size={16} color={color} />
      {noManagers && (
        <TableText numberOfLines={1} styleColor={color}>
          {warning}
        </TableText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { flexShrink: 1, alignItems: 'flex-start' },
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
});
