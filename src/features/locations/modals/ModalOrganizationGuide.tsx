import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { getEdits } from '@/data/helpers/edits';
import { isStringFilled } from '@/data/helpers/validation';
import { usePlace } from '@/data/hooks/place';
import { useForm } from '@/data/hooks/useForm';
import { useMediaUploads } from '@/data/hooks/useMediaUploads';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Guide } from '@/data/records/guide';
import type { Media } from '@/data/records/media';
import { MEDIA_ITEM_STATE_FINISHED } from '@/data/records/mediaItem';
import { VISIBILITY_TYPE_NETWORK_MEMBERS } from '@/data/records/visibility';
import { useAppDispatch } from '@/data/store/hooks';
import { getModalCreateButton, getModalSaveButton } from '@/ui/headers/headerButtons';
import { SectionGroupVisibility } from '@/ui/inputs/SectionGroupVisibility';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { ModalForm } from '@/ui/modals/ModalForm';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { MediaTile } from '@/ui/photos/MediaTile';
import { LeftGutter } from '@/ui/rows/LeftGutter';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { changeGuide } from '../api/changeGuide';
import { fetchGuideCreate } from '../api/fetchGuideCreate';
import { fetchGuideImageUploadPresignedUrl } from '../api/fetchGuideImageUploadPresignedUrl';
import { TextareaWithKeyboardAccessoryGuide } from '../guides/TextareaWithKeyboardAccessoryGuide';

export interface NewGuide {
  organizationId: string;
  /** Hears of the new guide once the dialog is gone. */
  pageCloseCallback: (created: { guideId: string }) => void;
}

/** Writes a guide, or changes one. */
function ModalOrganizationGuide({ route }: ModalProps<NewGuide | { organizationId: string; guide: Guide }>) {
  const { params } = route;
  const guide = 'guide' in params ? params.guide : undefined;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const { organization } = usePlace();
  const initial = {
    title: guide?.title ?? '',
    description: guide?.description ?? '',
    visibilityType: guide?.visibilityType ?? VISIBILITY_TYPE_NETWORK_MEMBERS,
  };
  const form = useForm({ values: initial, checks: { title: isStringFilled } });
  const uploads = useMediaUploads({
    media: guide?.media,
    fetchTarget: async (image) => {
      const { image: target, url } = await fetchGuideImageUploadPresignedUrl({ image });
      return { ...target, url };
    },
  });
  const { getValues, change } = form;
  const placeMedia = (insert: (text: string) => void, url?: string, formerUrl?: string) => {
    const replace = (before: string, after: string) =>
      change({ description: getValues().description.replaceAll(before, after) });
    if (url && formerUrl) replace(formerUrl, url);
    else if (url) insert(getMarkdown(url));
    else if (formerUrl) replace(getMarkdown(formerUrl), '');
  };
  const submit = useSubmit(
    async () => {
      const getMedia = (media: Media[] = []): Media[] => media.map(({ key, url }) => ({ key, url }));
      const media = getMedia(await uploads.getMedia());
      const written = { ...form.getValidValues(), media };
      if ('guide' in params) {
        const changes = getEdits(written, { ...initial, media: getMedia(params.guide.media) });
        return dispatch(changeGuide({ guideId: params.guide.id, changes }));
      }
      return dispatch(fetchGuideCreate({ guide: { ...written, organizationRef: params.organizationId } }));
    },
    {
      onSuccess: ({ payload }) => {
        close();
        if ('pageCloseCallback' in params)
          requestAnimationFrame(() => params.pageCloseCallback({ guideId: payload.guide.id }));
      },
    },
  );

  const titleLabel = intl.formatMessage({ defaultMessage: 'Title' });
  const descriptionLabel = intl.formatMessage({ defaultMessage: 'Description' });

  return (
    <ModalForm
      title={
        guide
          ? intl.formatMessage({ defaultMessage: 'Edit Guide' })
          : intl.formatMessage({ defaultMessage: 'Create Guide' })
      }
      form={form}
      submit={submit}
      getButton={guide ? getModalSaveButton : getModalCreateButton}
    >
      <SectionGroup>
        <TextInputAndroid
          {...form.field('title')}
          isRequired
          autoFocus={!guide}
          isDisabled={submit.isSubmitting}
          label={titleLabel}
          placeholder={titleLabel}
          autoCapitalize="sentences"
          textErrorAndroid={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label: titleLabel })}
        />
        <TextareaWithKeyboardAccessoryGuide
          value={form.values.description}
          onChange={(description) => form.change({ description })}
          isDisabled={submit.isSubmitting}
          label={descriptionLabel}
          placeholder={descriptionLabel}
          numberOfLines={10}
          onMediaSelect={(image, insert) => uploads.add(image, (url, formerUrl) => placeMedia(insert, url, formerUrl))}
        />
        <View style={styles.row}>
          <LeftGutter />
          <View style={styles.uploads}>
            {uploads.items
              .filter(({ state }) => state !== MEDIA_ITEM_STATE_FINISHED)
              .map((item) => (
                <MediaTile key={item.id} item={item} uploads={uploads} />
              ))}
          </View>
        </View>
      </SectionGroup>
      <SectionGroupVisibility
        {...form.choice('visibilityType')}
        pageVisibilityType={organization.informationVisibilityType}
      />
    </ModalForm>
  );
}

const getMarkdown = (url: string) => `![](${url})`;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  uploads: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', rowGap: 8, paddingHorizontal: 4 },
});

export default withMiddlewareLoginRequired(ModalOrganizationGuide);
