import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useSelectorIsSubscriptionPurchasePending } from '@/data/selectors/memberships';
import { type OrganizationWithMembership, useSelectorIsNewcomer } from '@/data/selectors/organizations';
import { useSelectorUser } from '@/data/selectors/user';
import { isPlanSignupOffered } from '@/features/locations/rules/isPlanSignupOffered';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { ButtonTextSmall } from '@/ui/buttons/ButtonTextSmall';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { SectionNoData } from '@/ui/pages/SectionNoData';
import { SectionHeader } from '@/ui/sections/SectionHeader';
import { OrganizationActive } from './OrganizationActive';
import { OrganizationLabelButtons } from './OrganizationLabelButtons';
import { SubscriptionStatus } from './SubscriptionStatus';
import { useHomeColors } from './useHomeColors';

/** One of the user's locations. If they have no access yet, shows only the status of their request to join. */
export function Organization({ organization }: { organization: OrganizationWithMembership }) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { onPage, button } = useHomeColors();
  const userLoggedIn = useSelectorUser();
  const isNewcomer = useSelectorIsNewcomer();
  const isPurchaseInProcess = useSelectorIsSubscriptionPurchasePending(organization.id);
  const { membershipRequest, organizationIsActive, title } = organization;

  const updateRequest = {
    label: intl.formatMessage({ defaultMessage: 'Update Request' }),
    onTap: () =>
      membershipRequest &&
      userLoggedIn &&
      navigation.navigate('ModalOrganizationMembershipRequestUpdate', { membershipRequest, userLoggedIn }),
  };
  const inReview = intl.formatMessage({ defaultMessage: 'Your request is in review.' });

  if (!organizationIsActive)
    return (
      <View style={styles.container}>
        <SectionHeader label={title} styleColor={onPage} />
        <SectionNoData
          text={inReview}
          textColor={onPage}
          button={
            <ButtonBigWrapper>
              <ButtonBigPrimary {...updateRequest} {...button} />
            </ButtonBigWrapper>
          }
        />
      </View>
    );

  const signUp = isNewcomer && !isPurchaseInProcess && isPlanSignupOffered(organization) && (
    <ButtonTextSmall
      label={intl.formatMessage({ defaultMessage: 'Sign Up' })}
      styleColor={onPage}
      style={styles.signUp}
      onTap={() => navigation.navigate('ModalOrganizationPlanSelect', { organization })}
    />
  );

  return (
    <View style={styles.container}>
      <SectionHeader
        label={title}
        styleColor={onPage}
        labelButtons={<OrganizationLabelButtons organization={organization} styleColor={onPage} />}
        buttonRight={signUp}
      />
      {membershipRequest && (
        <SubscriptionStatus
          label={inReview}
          styleColor={onPage}
          buttonRight={<ButtonTextSmall {...updateRequest} styleColor={onPage} />}
        />
      )}
      <OrganizationActive organization={organization} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { marginBottom: 8 },
  /** Aligns the end of the text with the boxes below. */
  signUp: { marginRight: -8 },
});
