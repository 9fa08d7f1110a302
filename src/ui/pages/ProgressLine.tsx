import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { Animated, Platform, View } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';
import { usePageWidth } from './PageWidthProvider';

/** A thin line that runs along the top of what is loading. Its room is kept, so that nothing moves when it ends. */
export function ProgressLine({ isActive }: { isActive: boolean }) {
  const styles = useStyles();
  return <View style={styles.track}>{isActive && <RunningLine />}</View>;
}

function RunningLine() {
  const intl = useIntl();
  const styles = useStyles();
  const pageWidth = usePageWidth();
  const [position] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const run = Animated.loop(
      Animated.timing(position, { toValue: 1, duration: 1200, useNativeDriver: Platform.OS !== 'web' }),
    );
    run.start();
    return () => run.stop();
  }, [position]);

  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [-pageWidth / 2, pageWidth] });
  return (
    <Animated.View
      accessibilityRole="progressbar"
      accessibilityLabel={intl.formatMessage({ defaultMessage: 'Loading' })}
      style={[styles.line, { width: pageWidth / 2, transform: [{ translateX }] }]}
    />
  );
}

const useStyles = makeStyles((theme) => ({
  track: { height: 2, overflow: 'hidden' },
  line: { height: 2, backgroundColor: theme.primary },
}));
