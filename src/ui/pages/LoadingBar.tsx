import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { SlidingView } from '@/platform/slidingView';
import { makeStyles } from '@/ui/theme/makeStyles';
import { usePageWidth } from './PageWidthProvider';

/** Thin progress bar at the top of loading content. Keeps its height while it is inactive, so that nothing moves. */
export function LoadingBar({ isActive }: { isActive: boolean }) {
  const styles = useStyles();
  return <View style={styles.track}>{isActive && <AnimatedLoadingBar />}</View>;
}

function AnimatedLoadingBar() {
  const intl = useIntl();
  const styles = useStyles();
  const pageWidth = usePageWidth();
  return (
    <SlidingView
      accessibilityRole="progressbar"
      accessibilityLabel={intl.formatMessage({ defaultMessage: 'Loading' })}
      from={-pageWidth / 2}
      to={pageWidth}
      duration={1200}
      style={[styles.line, { width: pageWidth / 2 }]}
    />
  );
}

const useStyles = makeStyles((theme) => ({
  track: { height: 2, overflow: 'hidden' },
  line: { height: 2, backgroundColor: theme.primary },
}));
