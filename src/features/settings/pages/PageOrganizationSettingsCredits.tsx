import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { CREDITS_EMOJI } from '@/data/money/prices';
import { SectionCreditPackages } from '../sections/SectionCreditPackages';
import { SettingSwitch } from '../sections/SettingSwitch';
import { SettingsPage } from '../sections/SettingsPage';

export default function PageOrganizationSettingsCredits() {
  useTrackAmplitudePageOpenEvent('Settings Credits Opened');
  const intl = useIntl();
  return (
    <SettingsPage
      title={intl.formatMessage({ defaultMessage: 'Credits' })}
      feature={{
        field: 'creditsEnabled',
        iconLeftNameAndroid: 'grade',
        questionOff: {
          title: intl.formatMessage({ defaultMessage: 'Disable Credits' }),
          text: intl.formatMessage({
            defaultMessage:
              'Rooms, desks, events, and products priced only in credits will not be available until you add a price in money.',
          }),
        },
        textHelper: intl.formatMessage(
          {
            defaultMessage:
              'Credits, symbolized by {creditsEmoji}, are a payment option for booking rooms and desks, purchasing event tickets, and shop products. Members can acquire these credits either as part of their subscription or by purchasing a credit package.',
          },
          { creditsEmoji: CREDITS_EMOJI },
        ),
      }}
    >
      <SettingSwitch
        field="creditsDiscountEnabled"
        label={intl.formatMessage({ defaultMessage: 'Discount' })}
        textHelper={intl.formatMessage({
          defaultMessage: 'The discount that comes with the subscription applies to prices expressed in credits.',
        })}
      />
      <SectionCreditPackages />
    </SettingsPage>
  );
}
