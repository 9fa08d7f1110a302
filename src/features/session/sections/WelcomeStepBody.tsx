import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { useAnnouncement } from '@/ui/device/useAnnouncement';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionNoData } from '@/ui/pages/SectionNoData';
import { getPlainText } from '@/ui/text/getPlainText';

interface WelcomeStepBodyProps {
  image: ReactNode;
  largeTitle: string;
  paragraphs: ReactNode[];
  buttonLabel: string;
  isLoading?: boolean;
  onTap: () => void;
}

/** An onboarding step without fields. */
export function WelcomeStepBody({
  image,
  largeTitle,
  paragraphs,
  buttonLabel,
  isLoading,
  onTap,
}: WelcomeStepBodyProps) {
  // Announce the new text to screen readers: their focus stays on the button, which accepts the text.
  useAnnouncement([largeTitle, ...paragraphs].map(getPlainText).join('\n'));
  const button = (
    <ButtonBigWrapperWithPadding8>
      <ButtonBigPrimary label={buttonLabel} isDisabled={isLoading} isLoading={isLoading} onTap={onTap} />
    </ButtonBigWrapperWithPadding8>
  );
  return (
    <PageBodySafeAreaViewColumn edges={['left', 'right']} footer={button}>
      <PageBodyScrollView contentContainerStyle={styles.content}>
        <SectionNoData
          image={image}
          largeTitle={largeTitle}
          text={paragraphs.map((paragraph, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the order of the paragraphs never changes
            <Text key={index}>
              {index > 0 && '\n\n'}
              {paragraph}
            </Text>
          ))}
        />
      </PageBodyScrollView>
    </PageBodySafeAreaViewColumn>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1, justifyContent: 'center' } });
