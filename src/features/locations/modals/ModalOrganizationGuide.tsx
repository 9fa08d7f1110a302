import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { getInitialVisibility } from '@/data/access/access';
import { isStringFilled } from '@/data/forms/validation';
import type { Guide } from '@/data/records/guide';
import { MEDIA_ITEM_STATE_FINISHED } from '@/data/records/mediaItem';
import { VISIBILITY_TYPE_NETWORK_MEMBERS } from '@/data/records/visibility';
import { useAppDispatch } from '@/data/store/hooks';
import { createImageMarkdown, removeImages } from '@/data/texts/markdown/images';
import { SectionGroupVisibility } from '@/ui/inputs/SectionGroupVisibility';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordFormWithMedia } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { MediaTile } from '@/ui/photos/MediaTile';
import { LeftIconColumn } from '@/ui/rows/LeftIconColumn';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { editGuide } from '../api/editGuide';
import { fetchGuideCreate } from '../api/fetchGuideCreate';
import { fetchGuideImageUploadPresignedUrl } from '../api/fetchGuideImageUploadPresignedUrl';
import { TextareaWithKeyboardAccessoryGuide } from '../guides/TextareaWithKeyboardAccessoryGuide';

export interface NewGuideParameters {
  organizationId: string;
  /** Called with the new guide after the dialog has closed. */
  pageCloseCallback: (created: { guideId: string }) => void;
}

/** Form for a new guide, or for editing an existing one. */
function ModalOrganizationGuide({ route }: ModalProps<NewGuideParameters | { organizationId: string; guide: Guide }>) {
  const { params } = route;
  const guide = 'guide' in params ? params.guide : undefined;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const { form, submit, uploads } = useRecordFormWithMedia({
    record: guide,
    initialValues: {
      title: guide?.title ?? '',
      description: guide?.description ?? '',
      visibilityType: getInitialVisibility(guide, VISIBILITY_TYPE_NETWORK_MEMBERS),
    },
    validators: { title: isStringFilled },
    texts: ['description'],
    media: guide?.media,
    fetchTarget: async (image) => {
      const { image: target, url } = await fetchGuideImageUploadPresignedUrl({ image });
      return { ...target, url };
    },
    getFields: (values, media) => ({
      ...values,
      organizationRef: params.organizationId,
      media: media.map(({ key, url }) => ({ key, url })),
    }),
    save: (edit) => dispatch(guide ? editGuide({ guideId: guide.id, ...edit }) : fetchGuideCreate(edit)),
    onSaved: ({ payload }) => {
      close();
      if ('pageCloseCallback' in params)
        requestAnimationFrame(() => params.pageCloseCallback({ guideId: payload.guide.id }));
    },
  });
  const { getValues, setValues } = form;
  const placeMedia = (insert: (text: string) => void, url?: string, formerUrl?: string) => {
    const { description } = getValues();
    if (url && formerUrl) setValues({ description: description.replaceAll(formerUrl, url) });
    else if (url) insert(createImageMarkdown(url));
    else if (formerUrl) setValues({ description: removeImages(description, [formerUrl]) });
  };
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
    >
      <SectionGroup>
        <TextInputAndroid
          {...form.getFieldProps('title')}
          isRequired
          autoFocus={!guide}
          label={titleLabel}
          placeholder={titleLabel}
          autoCapitalize="sentences"
          textError={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label: titleLabel })}
        />
        <TextareaWithKeyboardAccessoryGuide
          value={form.values.description}
          onChange={(description) => form.setValues({ description })}
          label={descriptionLabel}
          placeholder={descriptionLabel}
          numberOfLines={10}
          onMediaSelect={(image, insert) => uploads.add(image, (url, formerUrl) => placeMedia(insert, url, formerUrl))}
        />
        <View style={styles.row}>
          <LeftIconColumn />
          <View style={styles.uploads}>
            {uploads.items
              .filter(({ state }) => state !== MEDIA_ITEM_STATE_FINISHED)
              .map((item) => (
                <MediaTile key={item.id} item={item} uploads={uploads} />
              ))}
          </View>
        </View>
      </SectionGroup>
      <SectionGroupVisibility {...form.getSelectProps('visibilityType')} />
    </ModalForm>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  uploads: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', rowGap: 8, paddingHorizontal: 4 },
});

export default withMiddlewareLoginRequired(ModalOrganizationGuide);
