import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHomeColors } from '@/features/locations/home/useHomeColors';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';

interface WidgetItemProps {
  children: ReactNode;
  /** Called before the link opens. */
  onTap?: () => void;
  href?: string;
}

const RADIUS = 12;

/** Card of the carousel. */
export function WidgetItem({ children, onTap, href }: WidgetItemProps) {
  const width = usePageWidth();
  const { card } = useHomeColors();
  return (
    <View style={{ width }}>
      <View style={[styles.card, { height: scaleByFontScale(112), backgroundColor: card }]}>
        <TouchableRipple label={null} onTap={onTap} href={href} isRippleHidden style={styles.content}>
          {children}
        </TouchableRipple>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 16, borderRadius: RADIUS, overflow: 'hidden' },
  content: { flex: 1, justifyContent: 'center', borderRadius: RADIUS },
});
