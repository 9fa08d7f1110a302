import { useRef, useState } from 'react';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { SectionGroupInput } from '@/ui/inputs/SectionGroupInput';
import { SectionGroupInputEmail } from '@/ui/inputs/SectionGroupInputEmail';
import { SectionGroupInputPhoneNumber } from '@/ui/inputs/SectionGroupInputPhoneNumber';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';
import { type TextFieldHandle, TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { CardViewAndroid } from '@/ui/sections/CardViewAndroid';
import { SectionGroup } from '@/ui/sections/SectionGroup';

export function GalleryInputs() {
  const [text, setText] = useState('');
  const [isValid, setValid] = useState(true);
  const [memo, setMemo] = useState('A text of several lines, all of which can be read while it is being written');
  const field = useRef<TextFieldHandle>(null);

  const submit = () => {
    setValid(text !== '');
    field.current?.focus();
  };

  return (
    <PageBodyScrollView>
      <SectionGroupInput
        ref={field}
        header="Form"
        label="Title"
        placeholder="Meeting room"
        isRequired
        value={text}
        onChange={(next) => {
          setText(next);
          setValid(true);
        }}
        isValid={isValid}
        textError="Type a title."
        textHelper="Shown to members."
      />
      <SectionGroup>
        <ButtonsRowColumn>
          <ButtonFullListItem label="Submit" onTap={submit} />
        </ButtonsRowColumn>
        <TextInputAndroid label="Filled" value="Some text" iconLeftNameAndroid="room" textWarning="Look out." />
        <TextInputAndroid label="Invalid" value="Some text" isValid={false} textError="Not like this." />
        <TextInputAndroid label="Disabled" value="Some text" isDisabled textHelper="Not now." />
        <TextInputAndroid label="Disabled" value="" isDisabled />
        <TextInputAndroid label="A label in a language with long words that don't fit the field at all" value="" />
        <TextInputAndroid
          label="A label in a language with long words that don't fit the field at all"
          value="Some text"
        />
        <TextInputAndroid placeholder="Only a placeholder" value="" />
        <CardViewAndroid>
          <TextInputAndroid label="Password on a card" value="secret" type="password" />
        </CardViewAndroid>
      </SectionGroup>
      <SectionGroupInputEmail value="" isValid={false} iconLeftNameAndroid="email" />
      <SectionGroupInputPhoneNumber value="" />
      <SectionGroupTextarea label="Low until filled" numberOfLines={1} value={memo} onChange={setMemo} />
      <SectionGroupTextarea header="Text" label="Description" value={'One line\nand another'} textHelper="Helper" />
    </PageBodyScrollView>
  );
}
