import { LinearGradient } from 'expo-linear-gradient';
import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import { fetchMembershipMyGet } from '@/data/calls/fetchMembershipMyGet';
import { usePolling } from '@/data/hooks/usePolling';
import { selectViewerMembership } from '@/data/selectors/memberships';
import { useSelectorNetwork } from '@/data/selectors/network';
import { useAppSelector } from '@/data/store/hooks';
import { showConfirmation } from '@/platform/dialogs';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { ButtonFilledTonalAndroid } from '@/ui/buttons/ButtonFilledTonalAndroid';
import { NetworkIcon } from '@/ui/images/NetworkIcon';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import type { KioskParameters } from '@/ui/navigation/activeKiosk';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { getScreenMobileMaxWidth } from '@/ui/pages/layoutWidths';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { useNetworkColors } from '@/ui/theme/useNetworkColors';
import { KioskUnavailableMessage } from '../KioskUnavailableMessage';

/** Visitor display: a kiosk for a tablet at the reception. */
export default function PageVisitorDisplayNative({ route }: ModalProps<KioskParameters['RootVisitorDisplayNative']>) {
  const {
    imageUrl,
    organizationId,
    organizationVisitorsCheckOutEnabled: hasCheckOut,
    organizationVisitorsLeaveContactsEnabled: hasContacts,
  } = route.params;
  const intl = useIntl();
  const theme = useThemeNative();
  const navigation = useNavigation();
  const { title } = useSelectorNetwork();
  const colors = useNetworkColors();
  // The background image is dimmed, so white is always readable.
  const color = imageUrl ? '#ffffff' : (colors?.text ?? theme.onBackground);
  const { error, isLoading } = usePolling(fetchMembershipMyGet, { organizationId });
  const isAdmin = useAppSelector((state) =>
    isMembershipRoleTypeAdmin(selectViewerMembership(state, organizationId)?.roleType),
  );

  const checkIn = async () => {
    const hasCode = await showConfirmation({
      title: intl.formatMessage({ defaultMessage: 'Visit Code' }),
      text: intl.formatMessage({ defaultMessage: 'Do you have a visit code for express check-in?' }),
      buttonNoLabel: intl.formatMessage({ defaultMessage: 'No' }),
      buttonYesLabel: intl.formatMessage({ defaultMessage: 'Yes' }),
    });
    const dialog = hasCode ? 'ModalOrganizationVisitCheckInNative' : 'ModalOrganizationVisitorsRequestCreateNative';
    navigation.navigate(dialog, { organizationId });
  };

  // Don't let visitors fill in forms if the server would reject their requests.
  if (error?.status === 401 || !(error || isLoading || isAdmin))
    return (
      <KioskUnavailableMessage
        title={intl.formatMessage({ defaultMessage: 'No Access to Visitor Display' })}
        text={intl.formatMessage({
          defaultMessage: 'To access the visitor display, log in with an administrator account.',
        })}
      />
    );
  return (
    <View style={styles.page}>
      {colors && <LinearGradient colors={[colors.top, colors.bottom]} style={StyleSheet.absoluteFill} />}
      {imageUrl && (
        <>
          <ProgressiveImage url={imageUrl} style={StyleSheet.absoluteFill} />
          <View style={[StyleSheet.absoluteFill, styles.shade]} />
        </>
      )}
      <PageBodyScrollView contentContainerStyle={styles.content}>
        <NetworkIcon />
        <Text role="heading" style={[styles.title, { color }]}>
          {intl.formatMessage({ defaultMessage: 'Welcome to {networkTitle}' }, { networkTitle: title })}
        </Text>
        <ButtonBigWrapper style={styles.buttons}>
          <ButtonBigWrapper>
            <ButtonBigPrimary
              label={intl.formatMessage({ id: 'check-in-visit-button', defaultMessage: 'Check In' })}
              onTap={checkIn}
            />
          </ButtonBigWrapper>
          {hasCheckOut && (
            <ButtonBigWrapper>
              <ButtonFilledTonalAndroid
                label={intl.formatMessage({ id: 'check-out-visit-button', defaultMessage: 'Check Out' })}
                onTap={() => navigation.navigate('ModalOrganizationVisitCheckOutNative', { organizationId })}
              />
            </ButtonBigWrapper>
          )}
        </ButtonBigWrapper>
        {hasContacts && (
          <View style={styles.contacts}>
            <ButtonBigWrapperWithPadding8>
              <ButtonFilledTonalAndroid
                label={intl.formatMessage({ id: 'leave-contacts-button', defaultMessage: 'Leave Contacts' })}
                onTap={() => navigation.navigate('ModalOrganizationVisitorsContactsLeaveNative', { organizationId })}
              />
            </ButtonBigWrapperWithPadding8>
          </View>
        )}
      </PageBodyScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  shade: { backgroundColor: '#00000099' },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 16 },
  title: {
    ...fontMaterialStyles.textAppearanceDisplayMedium,
    maxWidth: '80%',
    marginVertical: 32,
    textAlign: 'center',
  },
  buttons: { width: '100%', maxWidth: getScreenMobileMaxWidth() },
  contacts: { width: '100%', marginTop: 32 },
});
