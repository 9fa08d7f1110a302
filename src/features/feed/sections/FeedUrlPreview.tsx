import { useIntl } from 'react-intl';
import { Text, View } from 'react-native';
import { isApiUrl } from '@/data/api/addresses';
import type { LinkPreview } from '@/data/records/activity';
import { ActionIconAndroid } from '@/ui/buttons/ActionIconAndroid';
import { ActionIconOnSurfaceVariant } from '@/ui/buttons/ActionIconOnSurfaceVariant';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import { getDomainFromUrl, openURLInAppOrEmbedded, prependHttp } from '@/ui/navigation/openURL';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { FEED_ACTIVITY_PADDING_HORIZONTAL } from './feedSizes';

interface FeedUrlPreviewProps {
  og: LinkPreview;
  /** Whether the preview is on a card, and so needs another background. */
  isInverted?: boolean;
  /** Called when the user removes the preview. Without it, there is no button for that. */
  onClose?: () => void;
}

/** Preview of the web page that a post links to. */
export function FeedUrlPreview({ og, isInverted = false, onClose }: FeedUrlPreviewProps) {
  const { url, title } = og;
  const image = og.image && !isApiUrl(og.image) ? og.image : undefined;
  const intl = useIntl();
  const navigation = useNavigation();
  const styles = useStyles();
  const close = {
    label: intl.formatMessage({ defaultMessage: 'Remove' }),
    iconNameAndroid: 'clear',
    onTap: onClose,
  } as const;

  const open = () => {
    const href = prependHttp(url);
    if (/^https?:/i.test(href)) navigation.navigateHref({ href, hrefOpenMobile: openURLInAppOrEmbedded });
  };

  return (
    <View style={styles.container}>
      <View style={[styles.card, isInverted && styles.inverted]}>
        <TouchableRipple label={null} role="link" onTap={open}>
          {image && <ProgressiveImage url={image} styleAspectRatio={1200 / 630} />}
          <View style={[styles.texts, !image && onClose && styles.besideIcon]}>
            <Text numberOfLines={1} style={styles.domain}>
              {getDomainFromUrl(url)}
            </Text>
            <Text numberOfLines={2} style={styles.title}>
              {title}
            </Text>
          </View>
        </TouchableRipple>
        {onClose && (
          <View style={styles.close}>
            {image ? (
              <View style={styles.shade}>
                <ActionIconAndroid {...close} color="#ffffff" />
              </View>
            ) : (
              <ActionIconOnSurfaceVariant {...close} />
            )}
          </View>
        )}
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  container: { paddingHorizontal: FEED_ACTIVITY_PADDING_HORIZONTAL, paddingVertical: 4 },
  card: { borderRadius: 8, overflow: 'hidden', backgroundColor: theme.primary5 },
  inverted: { backgroundColor: theme.surface },
  texts: { padding: 8 },
  /** The icon is 40 pixels wide. */
  besideIcon: { paddingRight: 48 },
  domain: { ...fontMaterialStyles.textAppearanceBodySmall, color: theme.primary },
  title: { ...fontMaterialStyles.textAppearanceTitleMedium, color: theme.onBackground },
  close: { position: 'absolute', top: 0, right: 0 },
  /** Makes the white icon visible on bright images. */
  shade: { margin: 4, borderRadius: 20, backgroundColor: '#00000099' },
}));
