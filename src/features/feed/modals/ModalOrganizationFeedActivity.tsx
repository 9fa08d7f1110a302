import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { refetchPages } from '@/data/api/pageRefetches';
import type { Activity } from '@/data/records/activity';
import { useSelectorUser } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { formatUserName } from '@/data/texts/names';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton, getModalSaveButton } from '@/ui/headers/headerButtons';
import { InputAccessoryView } from '@/ui/inputs/InputAccessoryView';
import { TextareaWithKeyboardAccessory } from '@/ui/inputs/TextareaWithKeyboardAccessory';
import { FormFields } from '@/ui/modals/FormFields';
import { RestoredDraftNotice } from '@/ui/modals/RestoredDraftNotice';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { useOpenModal } from '@/ui/navigation/useOpenModal';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { editActivity } from '../api/editActivity';
import { fetchActivityCreate } from '../api/fetchActivityCreate';
import { FeedTitleUserPhotoWithName } from '../sections/FeedTitleUserPhotoWithName';
import { FeedUrlPreview } from '../sections/FeedUrlPreview';
import { FEED_PAGE_CONTENT_MAX_WIDTH } from '../sections/feedSizes';
import { MediaList } from '../sections/MediaList';
import { usePostForm } from '../sections/usePostForm';

export interface NewActivityParameters {
  organizationId: string;
  onCreated?: () => void;
}
export interface EditActivityParameters {
  activity: Activity;
}

/** The form to create or edit a post in the feed of a location. */
function ModalOrganizationFeedActivity({ route }: ModalProps<NewActivityParameters | EditActivityParameters>) {
  const { params } = route;
  const activity = 'activity' in params ? params.activity : undefined;
  useTrackAmplitudePageOpenEvent(activity ? 'Post Edit Opened' : 'Post Create Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const user = useSelectorUser();
  const close = useCloseScreen();
  const openModal = useOpenModal();

  const {
    form,
    setText,
    submit: { submit, isSubmitting },
    preview,
    uploads,
    isReady,
  } = usePostForm({
    stored: activity,
    organizationRef: 'activity' in params ? params.activity.organizationRef : params.organizationId,
    send: (edit) =>
      'activity' in params
        ? dispatch(editActivity({ activityId: params.activity.id, ...edit }))
        : dispatch(fetchActivityCreate(edit)),
    onSent: () => {
      if ('onCreated' in params) params.onCreated?.();
      // The open list of a hashtag may no longer contain the post.
      if (activity) refetchPages();
      close();
    },
    onLost: () =>
      'activity' in params
        ? openModal('ModalOrganizationFeedActivityEdit', params)
        : openModal('ModalOrganizationFeedActivityCreate', params),
  });

  const footer = (
    <>
      {!activity && (
        <View style={styles.footer}>
          <ButtonBigWrapperWithPadding8>
            <ButtonBigPrimary
              label={intl.formatMessage({
                id: 'suite-modal-organization-stream-activity-create-button-create',
                defaultMessage: 'Post',
              })}
              isDisabled={!isReady}
              isLoading={isSubmitting}
              onTap={submit}
            />
          </ButtonBigWrapperWithPadding8>
        </View>
      )}
      <InputAccessoryView />
    </>
  );

  return (
    <>
      <HeaderForModals
        titleText={
          activity
            ? intl.formatMessage({ defaultMessage: 'Edit Feed Post' })
            : intl.formatMessage({
                id: 'suite-modal-organization-stream-activity-create-title',
                defaultMessage: 'Create Post',
              })
        }
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
        rightButtons={
          activity ? [getModalSaveButton({ intl, enabled: isReady, isLoading: isSubmitting, onTap: submit })] : []
        }
      />
      <PageBodySafeAreaViewColumn edges={['left', 'right', 'bottom']} footer={footer}>
        <PageBodyScrollView contentContainerStyle={styles.content}>
          {form.restoredDraft && <RestoredDraftNotice {...form.restoredDraft} />}
          <FormFields isLocked={isSubmitting}>
            <SectionGroup isCardView hideMarginBottom isIndented={false}>
              <FeedTitleUserPhotoWithName userFullName={formatUserName(user)} userPhotoUrl={user?.photoUrl} />
              <TextareaWithKeyboardAccessory
                value={form.values.text}
                onChange={setText}
                autoFocus={!activity}
                placeholder={intl.formatMessage({
                  id: 'suite-modal-organization-stream-activity-create-text-placeholder',
                  defaultMessage: "What's on your mind?",
                })}
              />
            </SectionGroup>
            {preview.og && uploads.items.length === 0 && <FeedUrlPreview og={preview.og} onClose={preview.dismiss} />}
            <MediaList uploads={uploads} />
          </FormFields>
        </PageBodyScrollView>
      </PageBodySafeAreaViewColumn>
    </>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationFeedActivity);

const contentWidthStyle = { alignSelf: 'center', width: '100%', maxWidth: FEED_PAGE_CONTENT_MAX_WIDTH } as const;

const styles = StyleSheet.create({
  content: contentWidthStyle,
  footer: contentWidthStyle,
});
