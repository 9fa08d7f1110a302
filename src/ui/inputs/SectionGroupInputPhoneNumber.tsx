import { useIntl } from 'react-intl';
import { getExampleMobileNumber } from '@/data/texts/phoneNumbers';
import { join } from '@/data/texts/texts';
import { device } from '@/platform/device';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextInputAndroid, type TextInputAndroidProps } from './TextInputAndroid';

export function SectionGroupInputPhoneNumber(props: TextInputAndroidProps) {
  const intl = useIntl();
  const label = intl.formatMessage({ defaultMessage: 'Phone Number' });
  const example = getExampleMobileNumber(device.getRegion());
  const hint = join([
    intl.formatMessage({
      defaultMessage: 'Type a valid phone number in an international format starting with +.',
    }),
    example && intl.formatMessage({ defaultMessage: 'Example: {example}' }, { example }),
  ]);

  return (
    <SectionGroup>
      <TextInputAndroid
        {...props}
        type="tel"
        autoCapitalize="none"
        autoCorrect={false}
        iconLeftNameAndroid="phone"
        label={label}
        placeholder={example ?? label}
        textError={hint}
        textHelper={hint}
      />
    </SectionGroup>
  );
}
