import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import { DAY } from '@/data/dates/durations';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClock } from '@/data/hooks/useClock';
import type { Membership } from '@/data/records/membership';
import { IconAdminWithMarginLeft } from '@/ui/images/IconAdminWithMarginLeft';
import { IconWarningWithMarginLeft } from '@/ui/images/IconWarningWithMarginLeft';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { getMediaMobileMaxWidth } from '@/ui/pages/layoutWidths';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { Button3Lines } from '@/ui/rows/Button3Lines';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';
import { ButtonPhoto } from '@/ui/rows/ButtonPhoto';
import { BUTTON_3_LINES_PHOTO, BUTTON_FULL_PHOTO_BIG } from '@/ui/rows/rowHeights';
import { BadgeValue } from '@/ui/text/BadgeValue';
import { ButtonLabelWithBadges } from '@/ui/text/ButtonLabelWithBadges';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getSubscriberRowLines, getSubscriberWarning } from '../rules/payers';
import { TableRowSubscriber } from './TableRowSubscriber';
import { TableText } from './TableText';
import { useIsTableLayout } from './useIsTableLayout';

interface RowMemberProps {
  membership: Membership;
  /** The member's name, made distinguishable from namesakes in the list. */
  name: string | undefined;
  isNonmember?: boolean;
  onPlanAssignTap?: () => void;
}

/** A member in a list. Only administrators see their warnings and subscription. */
export function RowMember({ membership, name = '', isNonmember = false, onPlanAssignTap }: RowMemberProps) {
  const { id, company, companyRef, createDate = '', roleType, user } = membership;
  const intl = useIntl();
  const theme = useThemeNative();
  const { organization, isAdmin } = useOrganizationContext();
  const isWide = usePageWidth() > getMediaMobileMaxWidth();
  const isTable = useIsTableLayout();
  const isNew = useClock((now) => now - Date.parse(createDate) < DAY);

  const photoUrl = user?.photoUrl;
  const href = getPageLink('/suite/organizations/:organizationId/community/users/:membershipSelectedId', {
    organizationId: organization.id,
    membershipSelectedId: id,
  });
  const warning = isAdmin && getSubscriberWarning(intl, organization, membership);
  const isMemberAdmin = isMembershipRoleTypeAdmin(roleType);
  const badges = (isMemberAdmin || warning) && (
    <>
      {isMemberAdmin && <IconAdminWithMarginLeft />}
      {warning && <IconWarningWithMarginLeft label={warning} />}
    </>
  );
  const newBadge = isNew && (
    <BadgeValue
      label={intl.formatMessage({ id: 'member-badge-new', defaultMessage: 'New' })}
      backgroundColor={theme.primary}
    />
  );

  if (!isAdmin)
    return (
      <ButtonFullWithPhoto
        label={name}
        renderLabel={(label) => <ButtonLabelWithBadges label={label}>{badges}</ButtonLabelWithBadges>}
        description={isWide ? company?.title : undefined}
        photoUrl={photoUrl}
        renderIconCustom={newBadge && !isWide ? () => newBadge : undefined}
        href={href}
      />
    );
  if (!isTable)
    return (
      <Button3Lines
        line1Text={name}
        renderLine1Text={(label) => <ButtonLabelWithBadges label={label}>{badges}</ButtonLabelWithBadges>}
        {...getSubscriberRowLines({
          intl,
          theme,
          organization,
          subscriber: membership,
          isNonmember,
          isPaidByCompany: Boolean(companyRef),
        })}
        iconLeftSize={BUTTON_3_LINES_PHOTO}
        renderIconLeft={({ size }) => <ButtonPhoto label={name} photoUrl={photoUrl} size={size} />}
        renderIconCustom={newBadge ? () => newBadge : undefined}
        href={href}
      />
    );
  return (
    <TableRowSubscriber
      subscriber={membership}
      link={{ href, label: name }}
      isNonmember={isNonmember}
      // Members of a company use its subscription, so don't offer to create another one.
      onPlanAssignTap={companyRef ? undefined : onPlanAssignTap}
      name={
        <>
          <ButtonPhoto label={name} photoUrl={photoUrl} size={BUTTON_FULL_PHOTO_BIG} />
          <View style={styles.texts}>
            <ButtonLabelWithBadges label={<TableText numberOfLines={company ? 1 : 2}>{name}</TableText>}>
              {badges}
            </ButtonLabelWithBadges>
            {company && (
              <TableText numberOfLines={1} styleColor={theme.onSurfaceVariant}>
                {company.title}
              </TableText>
            )}
          </View>
          {newBadge}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  texts: { flexShrink: 1, alignItems: 'flex-start' },
});
