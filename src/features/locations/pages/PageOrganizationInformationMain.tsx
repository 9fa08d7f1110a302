import { useIntl } from 'react-intl';
import { hasMembershipInNetwork, hasMembershipRoleInformationAccess } from '@/data/access/access';
import { trackAmplitudeEvent, useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchMembershipMyGet } from '@/data/calls/fetchMembershipMyGet';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { fetchOrganizationTranslation } from '@/data/calls/translations';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useAppDispatch } from '@/data/store/hooks';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { ActionLinkPrimaryAddress } from '@/ui/contacts/ActionLinkPrimaryAddress';
import { ButtonEmail } from '@/ui/contacts/ButtonEmail';
import { ButtonPhoneNumber } from '@/ui/contacts/ButtonPhoneNumber';
import { ButtonWeb } from '@/ui/contacts/ButtonWeb';
import { SectionGroupContactInfo } from '@/ui/contacts/SectionGroupContactInfo';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { getPageEditButton } from '@/ui/headers/headerButtons';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyNoAccess } from '@/ui/pages/PageBodyNoAccess';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageColumn } from '@/ui/pages/PageColumn';
import { ButtonFull } from '@/ui/rows/ButtonFull';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextDescription } from '@/ui/text/TextDescription';
import { type WithImageViewerProps, withImageViewer } from '@/ui/viewer/withImageViewer';
import { OrganizationMedia } from '../information/OrganizationMedia';
import { SectionGuides } from '../information/SectionGuides';
import { SectionSchedule } from '../information/SectionSchedule';
import { SectionWiFi } from '../information/SectionWiFi';

/** Information about a location, such as its address, opening hours and guides. */
function PageOrganizationInformationMain({ onImageOpenTap }: WithImageViewerProps) {
  useTrackAmplitudePageOpenEvent('Information Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { organization, isAdmin, roleType } = useOrganizationContext();
  const { id: organizationId, address, description, descriptionLocale, media = [], policyDetails } = organization;
  // The stored location is shown while it is loading, and if that fails.
  const load = useLoad(fetchOrganizationGet, { organizationId });
  useLoad(fetchMembershipMyGet, { organizationId });

  const edit = useSubmit(
    async () => {
      // Refetch the location if necessary: the stored one may be from before the user signed in, without the Wi-Fi
      // fields.
      if (!load.isLoading && !load.error) return organization;
      return (await dispatch(fetchOrganizationGet({ organizationId }))).payload.organization;
    },
    { onSuccess: (whole) => navigation.navigate('ModalOrganizationInformationUpdate', { organization: whole }) },
  );
  const openPolicy = (text: string) =>
    navigation.navigate('ModalOrganizationInformationPolicyDetails', { policyDetails: text });

  return (
    <>
      <HeaderForPages
        titleText={intl.formatMessage({ defaultMessage: 'Information' })}
        rightButtons={isAdmin ? [getPageEditButton({ intl, isLoading: edit.isSubmitting, onTap: edit.submit })] : []}
      />
      {hasMembershipRoleInformationAccess(roleType, organization) ? (
        <PageBodyScrollView>
          <PageColumn>
            <OrganizationMedia media={media} onTap={(tapped) => onImageOpenTap({ media, ...tapped })} />
            <SectionGroup header={organization.title} headerIsLarge>
              {address && (
                <ActionLinkPrimaryAddress
                  address={address}
                  onTap={() => trackAmplitudeEvent('Information Address Tapped')}
                />
              )}
              <TextDescription
                locale={descriptionLocale}
                fetchTranslation={(locale) => fetchOrganizationTranslation({ id: organizationId, locale })}
              >
                {description}
              </TextDescription>
            </SectionGroup>
            <SectionSchedule />
            <SectionGroupContactInfo>
              <ButtonPhoneNumber value={organization.phoneNumber} />
              <ButtonEmail value={organization.email} />
              <ButtonWeb value={organization.link} />
            </SectionGroupContactInfo>
            {hasMembershipInNetwork(roleType) && <SectionWiFi />}
            <SectionGuides />
            {policyDetails && !isStringTrimmedEmpty(policyDetails) && (
              <SectionGroup header={intl.formatMessage({ defaultMessage: 'Policies' })}>
                <ButtonFull
                  isSmallAndroid
                  label={intl.formatMessage({ defaultMessage: 'Refund Policy' })}
                  onTap={() => openPolicy(policyDetails)}
                />
              </SectionGroup>
            )}
          </PageColumn>
        </PageBodyScrollView>
      ) : (
        <PageBodyNoAccess />
      )}
    </>
  );
}

export default withImageViewer(PageOrganizationInformationMain);
