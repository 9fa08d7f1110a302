import type { Visit } from '@/data/records/visit';
import type { VisitorContact } from '@/data/records/visitorContact';
import type { VisitRequest } from '@/data/records/visitRequest';
import type { ButtonChatProps } from '@/ui/contacts/ButtonChat';
import { SectionGroupContactInfoUser } from '@/ui/contacts/SectionGroupContactInfoUser';
import { SectionUserBase } from '@/ui/contacts/SectionUserBase';

interface SectionVisitorProps {
  /** The record with the visitor's name and contact details. */
  visitor: Visit | VisitRequest | VisitorContact;
  chat?: ButtonChatProps;
}

export function SectionVisitor({ visitor, chat }: SectionVisitorProps) {
  const { id, visitorEmail, visitorName: name, visitorPhoneNumber, visitorSurname: surname } = visitor;
  return (
    <>
      <SectionUserBase user={{ id, name, surname }} />
      <SectionGroupContactInfoUser chat={chat} email={visitorEmail} phoneNumber={visitorPhoneNumber} />
    </>
  );
}
