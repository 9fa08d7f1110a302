import { useIntl } from 'react-intl';
import { Text } from 'react-native';
import { buildSettings } from '@/platform/buildSettings';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { openURLEmbedded } from '@/ui/navigation/openURL';
import type { DoorAccessError } from '../rules/doorAccessErrors';

/** Lists the errors of access control services, one per line. */
export function DoorAccessErrors({ errors }: { errors: DoorAccessError[] }) {
  const intl = useIntl();
  const { kisiHelpAddress } = buildSettings;

  return errors.map(({ integration, error }, index) => (
    <Text key={integration}>
      {index > 0 && '\n'}
      {intl.formatMessage(
        { defaultMessage: '{integration} returned the following error: "{error}"' },
        { integration, error },
      )}
      {integration === 'Kisi' && kisiHelpAddress && (
        <>
          {' '}
          <ActionLinkPrimary onTap={() => openURLEmbedded(kisiHelpAddress)}>
            {intl.formatMessage({ defaultMessage: 'Learn More' })}
          </ActionLinkPrimary>
        </>
      )}
    </Text>
  ));
}
