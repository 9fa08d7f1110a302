import { Animated, StyleSheet, View } from 'react-native';
import { MIN_TEXT_SCALE } from '@/platform/shrinkToFitText/types';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { estimateTextWidth } from '@/ui/headers/getFittingTitleSize';
import { MAX_BADGE_SCALE } from '@/ui/text/BadgeValue';
import { makeStyles } from '@/ui/theme/makeStyles';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { TabBarItemLabelAndroid } from './TabBarItemLabelAndroid';
import type { TabItem } from './tabItem';

interface TabBarProps {
  items: readonly TabItem[];
  selectedIndex: number;
  /** Position of the indicator: the selected index times `width`, or a value in between during a swipe or animation. */
  offset: Animated.Value;
  width: number;
  onChange: (index: number) => void;
}

/** Tab bar for `Tabs` and `TabsWithScene`, which animate its `offset`. */
export function TabBarAndroid({ items, selectedIndex, offset, width, onChange }: TabBarProps) {
  const theme = useThemeNative();
  const styles = useStyles();
  const fontSize = getLabelSize(items, width / items.length);

  const fade = (index: number, atTab: number, elsewhere: number) => ({
    opacity: offset.interpolate({
      inputRange: [(index - 1) * width, index * width, (index + 1) * width],
      outputRange: [elsewhere, atTab, elsewhere],
      extrapolate: 'clamp',
    }),
  });
  const translateX = offset.interpolate({
    inputRange: [0, items.length * width],
    outputRange: [0, width],
    extrapolate: 'clamp',
  });

  return (
    <View role="tablist" style={[styles.bar, { height: scaleByFontScale(48) }]}>
      {items.map(({ title, value, badge = 0 }, index) => {
        const labelStyle = [styles.label, { paddingHorizontal: getLabelPadding(badge) }];
        return (
          <TouchableRipple
            key={value}
            role="tab"
            label={badge ? `${title}, ${badge}` : title}
            aria-selected={index === selectedIndex}
            color={theme.primary}
            onTap={() => onChange(index)}
            style={styles.tab}
          >
            <Animated.View style={[labelStyle, fade(index, 0, 1)]}>
              <TabBarItemLabelAndroid fontSize={fontSize} title={title} badge={badge} color={theme.onSurfaceVariant} />
            </Animated.View>
            <Animated.View style={[StyleSheet.absoluteFill, labelStyle, fade(index, 1, 0)]}>
              <TabBarItemLabelAndroid fontSize={fontSize} title={title} badge={badge} color={theme.primary} />
            </Animated.View>
          </TouchableRipple>
        );
      })}
      <Animated.View
        pointerEvents="none"
        style={[styles.indicatorPlace, { width: width / items.length, transform: [{ translateX }] }]}
      >
        <View style={styles.indicator} />
      </Animated.View>
    </View>
  );
}

/**
 * Returns the horizontal padding of a label. Its badge overlaps the end of the title, and must not reach beyond the
 * edge of the screen. "99+" is the widest badge.
 */
function getLabelPadding(badge: number): number {
  if (badge === 0) return 8;
  return scaleByFontScale(badge > 99 ? 28 : 20, MAX_BADGE_SCALE);
}

/** Returns the font size at which the longest title fits. All tabs have the same size. */
function getLabelSize(items: readonly TabItem[], tabWidth: number): number {
  const usualSize = 14;
  const scales = items.map(
    ({ title, badge = 0 }) =>
      (tabWidth - 2 * getLabelPadding(badge)) / estimateTextWidth(title, scaleByFontScale(usualSize)),
  );
  const minScale = MIN_TEXT_SCALE / scaleByFontScale(1);
  return usualSize * Math.max(minScale, Math.min(1, ...scales));
}

const useStyles = makeStyles((theme) => ({
  bar: {
    flexDirection: 'row',
    backgroundColor: theme.background,
    borderBottomWidth: 1,
    borderBottomColor: theme.surfaceVariant,
    zIndex: 1,
  },
  tab: { flex: 1 },
  label: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  indicatorPlace: { position: 'absolute', left: 0, bottom: 0, alignItems: 'center' },
  indicator: {
    width: '50%',
    height: 3,
    backgroundColor: theme.primary,
    borderTopLeftRadius: 3,
    borderTopRightRadius: 3,
  },
}));
