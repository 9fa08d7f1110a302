import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { isVideoMime } from '@/data/helpers/files';
import type { useMediaUploads } from '@/data/hooks/useMediaUploads';
import { MEDIA_ITEM_STATE_FINISHED, MEDIA_ITEM_STATE_UPLOADING } from '@/data/records/mediaItem';
import { ActionIconAndroid } from '@/ui/buttons/ActionIconAndroid';
import { FilmLoop } from '@/ui/images/FilmLoop';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import { CardViewAndroid } from '@/ui/sections/CardViewAndroid';

type MediaUploads = ReturnType<typeof useMediaUploads>;

interface MediaTileProps {
  item: MediaUploads['items'][number];
  uploads: MediaUploads;
}

/** A picture or video of a form, which can be taken out of it, or sent again when its upload has failed. */
export function MediaTile({ item: { id, mime, state, url }, uploads }: MediaTileProps) {
  const intl = useIntl();
  return (
    <CardViewAndroid style={styles.tile}>
      {isVideoMime(mime) && url ? (
        <FilmLoop url={url} />
      ) : (
        <ProgressiveImage url={url} styleWidth={TILE_SIZE} styleHeight={TILE_SIZE} />
      )}
      <View style={styles.bar}>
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
      </View>
    </CardViewAndroid>
  );
}

const TILE_SIZE = 80;

const styles = StyleSheet.create({
  tile: { width: TILE_SIZE, height: TILE_SIZE, marginHorizontal: 4 },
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
