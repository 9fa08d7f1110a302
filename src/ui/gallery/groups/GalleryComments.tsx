import { useState } from 'react';
import { View } from 'react-native';
import { ButtonAttachMedia } from '@/ui/comments/ButtonAttachMedia';
import { CommentNewInput } from '@/ui/comments/CommentNewInput';
import { UserPhotoOrPlaceholder } from '@/ui/images/UserPhotoOrPlaceholder';
import { InputAccessoryView } from '@/ui/inputs/InputAccessoryView';
import { KeyboardAccessoryProvider } from '@/ui/inputs/KeyboardAccessoryProvider';
import { TextareaWithKeyboardAccessory } from '@/ui/inputs/TextareaWithKeyboardAccessory';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { TextUniversalMarkdownSmall } from '@/ui/text/TextUniversalMarkdownSmall';

export function GalleryComments() {
  const [description, setDescription] = useState('Hello world');
  const [comment, setComment] = useState('See https://example.com #breakfast @anna');
  const [sent, setSent] = useState('');

  const insertLater = (insert: (text: string) => void) => {
    setTimeout(() => insert('![](https://example.com/photo.jpg)'), 1000);
  };
  const props = {
    text: comment,
    placeholder: 'Write a comment',
    onCommentNewChange: setComment,
    onCommentNewSubmit: () => {
      setSent(comment);
      setComment('');
    },
  };

  return (
    <KeyboardAccessoryProvider>
      <PageBodyScrollView>
        <TextareaWithKeyboardAccessory
          label="Description"
          value={description}
          onChange={setDescription}
          onMediaCameraUpload={insertLater}
          onMediaLibraryUpload={insertLater}
        />
        <TextUniversalMarkdownSmall>{description}</TextUniversalMarkdownSmall>
        <TextUniversalMarkdownSmall>{sent}</TextUniversalMarkdownSmall>
      </PageBodyScrollView>
      <View>
        <InputAccessoryView />
        <CommentNewInput
          {...props}
          isHashtagSupported
          isMentionValid={(mention) => mention === 'anna'}
          renderPhoto={({ size }) => <UserPhotoOrPlaceholder diameter={size} userFullName="Anna" />}
        />
        <CommentNewInput {...props} button={<ButtonAttachMedia onSelect={({ file }) => setComment(file.name)} />} />
      </View>
    </KeyboardAccessoryProvider>
  );
}
