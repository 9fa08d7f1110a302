import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { IconSuccessCheck } from '@/ui/images/IconSuccessCheck';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyErrorNoPermission } from '@/ui/pages/PageBodyErrorNoPermission';
import { PageBodyErrorNotFound } from '@/ui/pages/PageBodyErrorNotFound';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

const onTap = () => undefined;

export function GalleryPageBodies() {
  return (
    <PageBodyScrollView>
      <Frame>
        <PageBodyLoading description="Payment is processing..." />
      </Frame>
      <Frame>
        <PageBodyError text="Couldn't show locations. Check the internet and try again." onRetry={onTap} />
      </Frame>
      <Frame>
        <PageBodyErrorNotFound text="The benefit does not exist or was deleted." onReturnToHomeTap={onTap} />
      </Frame>
      <Frame>
        <PageBodyErrorNoPermission />
      </Frame>
      <Frame>
        <PageBodyNoData
          image={<IconSuccessCheck />}
          title="Good job!"
          text="Your booking is confirmed."
          notice="A mail with the details is on its way."
          button={
            <ButtonBigWrapper>
              <ButtonBigPrimary label="Done" onTap={onTap} />
            </ButtonBigWrapper>
          }
        />
      </Frame>
    </PageBodyScrollView>
  );
}

function Frame({ children }: { children: ReactNode }) {
  const theme = useThemeNative();
  return <View style={{ height: 300, borderBottomWidth: 1, borderColor: theme.outline12 }}>{children}</View>;
}
