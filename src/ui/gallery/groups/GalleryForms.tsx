import { useState } from 'react';
import { emptyPersonForm, personValidators } from '@/data/forms/personFields';
import { isStringFilled } from '@/data/forms/validation';
import { useAutosavedValue } from '@/data/hooks/useAutosavedValue';
import { useForm } from '@/data/hooks/useForm';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { PersonFields } from '@/ui/inputs/PersonFields';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SectionRecords } from '@/ui/sections/SectionRecords';

const rooms = ['Atlas', 'Compass', 'A room with a name that is far too long for the row of a phone'];

export function GalleryForms() {
  const form = useForm({ initialValues: emptyPersonForm, validators: personValidators });
  const [notes, setNotes] = useState('Saved when you leave the field.');
  const [records, setRecords] = useState(rooms.map((title) => ({ id: title, title })));
  const field = useAutosavedValue({
    savedValue: notes,
    check: isStringFilled,
    textError: 'Type something.',
    save: setNotes,
  });

  return (
    <PageBodyScrollView>
      <SectionGroupTextarea {...field} numberOfLines={1} label="Notes" textHelper={`Stored: ${notes}`} />
      <SectionRecords
        header="Rooms"
        records={records}
        getLabel={({ title }) => title}
        getValue={() => '€12.00 / hr'}
        labelAdd="Add"
        onAdd={() => setRecords([...records, { id: String(records.length), title: 'New' }])}
        onEdit={() => undefined}
        deletion={{
          title: 'Delete Room',
          text: 'It takes a second.',
          remove: async (removed) => {
            await wait(1000);
            setRecords((current) => current.filter((record) => record !== removed));
          },
        }}
      />
      <PersonFields form={form} footerEmail="We'll send the invitation there." />
      <SectionGroup>
        <ButtonsRowColumn>
          <ButtonFullListItem label="Invite" isDisabled={!form.isValid} onTap={form.validate} />
        </ButtonsRowColumn>
      </SectionGroup>
    </PageBodyScrollView>
  );
}

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));
