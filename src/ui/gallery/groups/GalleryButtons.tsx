import { Text, View } from 'react-native';
import { ActionIconAndroid } from '@/ui/buttons/ActionIconAndroid';
import { ActionIconPrimaryAndroid } from '@/ui/buttons/ActionIconPrimaryAndroid';
import { ActionLink } from '@/ui/buttons/ActionLink';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { ButtonExternalWrapper } from '@/ui/buttons/ButtonExternalWrapper';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

const kinds = [undefined, 'filled-tonal', 'outlined', 'text'] as const;
const onTap = () => undefined;

export function GalleryButtons() {
  const theme = useThemeNative();

  return (
    <PageBodyScrollView>
      {kinds.map((kind) => (
        <SectionGroup key={kind ?? 'contained'} header={kind ?? 'contained'} isIndented={false} hideMarginBottom>
          <ButtonsRowColumn>
            <ButtonFullListItem typeAndroid={kind} label="Book" onTap={onTap} />
            <ButtonFullListItem typeAndroid={kind} label="Create" iconLeftNameAndroid="add" onTap={onTap} />
            <ButtonFullListItem typeAndroid={kind} label="Busy" onTap={onTap} isLoading />
            <ButtonFullListItem typeAndroid={kind} label="Disabled" onTap={onTap} isDisabled />
            <ButtonFullListItem typeAndroid={kind} label="Sending" onTap={onTap} isLoading isDisabled />
          </ButtonsRowColumn>
        </SectionGroup>
      ))}
      <SectionGroup header="Big buttons" isIndented={false}>
        <ButtonBigWrapper>
          <ButtonBigPrimary label="Continue" onTap={onTap} />
        </ButtonBigWrapper>
        <ButtonBigWrapperWithPadding8>
          <ButtonBigPrimary
            label="A label that is far too long for one line of a button on a phone, in any language"
            iconLeftNameAndroid="add"
            onTap={onTap}
          />
        </ButtonBigWrapperWithPadding8>
        <ButtonExternalWrapper>
          <ButtonFullListItem typeAndroid="outlined" label="Manage Payment Methods" onTap={onTap} />
        </ButtonExternalWrapper>
      </SectionGroup>
      <SectionGroup header="Action icons" isIndented={false}>
        <View style={{ flexDirection: 'row', paddingHorizontal: 8 }}>
          <ActionIconAndroid label="Edit" iconNameAndroid="edit" onTap={onTap} />
          <ActionIconPrimaryAndroid label="Send" iconNameAndroid="send" size={30} onTap={onTap} />
          <ActionIconAndroid label="Edit" iconNameAndroid="edit" onTap={onTap} isDisabled />
          <ActionIconAndroid label="Edit" iconNameAndroid="edit" onTap={onTap} isLoading />
        </View>
      </SectionGroup>
      <SectionGroup header="Links" isIndented={false}>
        <Text
          style={[fontMaterialStyles.textAppearanceBodyMedium, { color: theme.onBackground, paddingHorizontal: 16 }]}
        >
          By continuing you accept the <ActionLinkPrimary href="https://example.com/terms">terms</ActionLinkPrimary>,
          the <ActionLink href="https://example.com/privacy">privacy policy</ActionLink> and{' '}
          <ActionLink isDisabled>nothing else</ActionLink>.
        </Text>
      </SectionGroup>
    </PageBodyScrollView>
  );
}
