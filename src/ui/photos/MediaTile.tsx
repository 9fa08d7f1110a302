import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import type { useMediaUploads } from '@/data/hooks/useMediaUploads';
import { MEDIA_ITEM_STATE_FINISHED, MEDIA_ITEM_STATE_UPLOADING } from '@/data/records/mediaItem';
import { ActionIconAndroid } from '@/ui/buttons/ActionIconAndroid';
import { getMediaLabel } from '@/ui/images/getMediaLabel';
import { RowLabelContext } from '@/ui/rows/RowLabelContext';
import { MediaThumbnail } from './MediaThumbnail';

type MediaUploads = ReturnType<typeof useMediaUploads>;

interface MediaTileProps {
  item: MediaUploads['items'][number];
  uploads: MediaUploads;
}

/** Image or video in a form, with buttons to remove it and to retry a failed upload. */
export function MediaTile({ item: { id, mime, state, url }, uploads }: MediaTileProps) {
  const intl = useIntl();
  const position = uploads.items.findIndex((item) => item.id === id) + 1;
  return (
    <MediaThumbnail url={url} mime={mime}>
      <View style={styles.bar}>
        <RowLabelContext value={`${getMediaLabel(intl, mime)} ${intl.formatNumber(position)}`}>
          {state !== MEDIA_ITEM_STATE_FINISHED && (
            <ActionIconAndroid
              label={intl.formatMessage({ defaultMessage: 'Retry' })}
              iconNameAndroid="refresh"
              color="#ffffff"
              isLoading={state === MEDIA_ITEM_STATE_UPLOADING}
              onTap={() => uploads.retry({ id })}
            />
          )}
          <ActionIconAndroid
            label={intl.formatMessage({ defaultMessage: 'Remove' })}
            iconNameAndroid="clear"
            color="#ffffff"
            onTap={() => uploads.remove({ id })}
            style={styles.remove}
          />
        </RowLabelContext>
      </View>
    </MediaThumbnail>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: '#00000099',
  },
  remove: { marginLeft: 'auto' },
});
