import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { announce } from '@/platform/announcements';
import { useDialogColors } from '@/platform/dialogHost';

const FADE_DURATION = 150;
const DURATION = 2500;

interface ToastProps {
  text: string;
  onEnd: () => void;
}

export function Toast({ text, onEnd }: ToastProps) {
  const colors = useDialogColors();
  const [opacity] = useState(() => new Animated.Value(0));

  const play = useEffectEvent(() => {
    announce(text);
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: FADE_DURATION, useNativeDriver: true });
    const animation = Animated.sequence([fade(1), Animated.delay(DURATION), fade(0)]);
    animation.start(onEnd);
    return () => animation.stop();
  });
  useEffect(() => play(), []);

  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>
      {/* Hidden from screen readers, because the text was announced, and a new element would move VoiceOver's
          focus. */}
      <View aria-hidden pointerEvents="none" style={styles.screen}>
        <Animated.View style={[styles.toast, { backgroundColor: colors.onSurface, opacity }]}>
          <Text style={{ color: colors.surface }}>{text}</Text>
        </Animated.View>
      </View>
    </FullWindowOverlay>
  );
}

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'flex-end',
    padding: 16,
    paddingBottom: 112,
  },
  toast: { borderRadius: 4, maxWidth: 560, paddingHorizontal: 16, paddingVertical: 14 },
});
