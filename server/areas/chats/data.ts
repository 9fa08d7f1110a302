import type { ChatMessage } from '@/data/records/chatMessage';
import type { AddPicture } from '../../data/data';
import { getUserRef, type Person } from '../../data/people';
import { drawRoom } from '../../data/pictures';
import { minutesFromNow } from '../../data/sampleDates';
import { createFileUrl } from '../../files';

interface ChatsData {
  /** In order of arrival. */
  chatMessages: ChatMessage[];
  /** When each user last opened the conversation with another user. */
  readReceipts: { userRef: string; interlocutorRef: string; date: string }[];
  /** Open WebSockets and their users. */
  chatConnections: { userRef: string; send: (frame: object) => void }[];
}
declare module '../../data/data' {
  interface Data extends ChatsData {}
}

type SampleMessage = [from: Person, to: Person, minutesAgo: number, content: string | ChatMessage['attachment']];

const WEEK = 7 * 24 * 60;

export function createData(addPicture: AddPicture): ChatsData {
  const picture = { key: 'chat-picture', url: addPicture('chat-picture', drawRoom(2)), mime: 'image/svg+xml' };
  const photo = { ...picture, name: 'lighthouse.svg', size: 5120, width: 1600, height: 800 };
  const plan = {
    key: 'chat-plan',
    url: createFileUrl('chat-picture'),
    mime: 'application/pdf',
    name: 'Floor plan of the second floor, final, with all changes.pdf',
    size: 482_133,
  };

  const lines: SampleMessage[] = [
    ...createLongConversation(),
    ['ben', 'anna', 3 * WEEK, 'Hi Anna, is the workshop on the second floor free in the evenings?'],
    ['anna', 'ben', 3 * WEEK - 4, 'From six on, yes. The key card opens it.'],
    ['anna', 'ben', 3 * WEEK - 5, plan],
    ['ben', 'anna', 2 * WEEK, 'Thank you! See https://example.com/workshop for what we are up to.'],
    ['anna', 'ben', 26, 'A parcel for you is at the reception.'],
    ['anna', 'ben', 25, 'Rather a big one. Shall I send it up with the trolley?'],
    ['hugo', 'ben', 60 * 24 * 60, 'Could you have a look at these?'],
    ['hugo', 'ben', 60 * 24 * 60 - 1, photo],
    ['ben', 'hugo', 60 * 24 * 60 - 30, 'Lovely light.'],
    ['seoyeon', 'ben', 400 * 24 * 60, '안녕하세요! 전시회에 오시겠어요?'],
    ['ben', 'seoyeon', 400 * 24 * 60 - 20, 'With pleasure.'],
    ['felix', 'anna', 95, 'The coffee machine on the first floor asks for descaling again.'],
  ];
  return {
    chatMessages: lines
      .sort((one, other) => other[2] - one[2])
      .map(([from, to, minutesAgo, content], index) => ({
        id: `message-${index}`,
        createDate: minutesFromNow(-minutesAgo),
        ...(typeof content === 'string' ? { text: content } : { attachment: content }),
        userRefSender: getUserRef(from),
        userRefReceiver: getUserRef(to),
      })),
    readReceipts: [
      createReadReceipt('ben', 'hugo', 30 * 24 * 60),
      createReadReceipt('hugo', 'ben', 30 * 24 * 60),
      createReadReceipt('ben', 'seoyeon', 30 * 24 * 60),
      createReadReceipt('ben', 'grace', 60),
      createReadReceipt('grace', 'ben', 60),
      createReadReceipt('ben', 'anna', WEEK),
      createReadReceipt('anna', 'ben', 20),
    ],
    chatConnections: [],
  };
}

const createReadReceipt = (person: Person, other: Person, minutesAgo: number) => ({
  userRef: getUserRef(person),
  interlocutorRef: getUserRef(other),
  date: minutesFromNow(-minutesAgo),
});

/** More messages than fit on one page. */
const createLongConversation = () =>
  Array.from({ length: 130 }, (_, index): SampleMessage => {
    const isGrace = index % 5 < 3;
    const text = [
      'How about this headline?',
      `Version ${index + 1}: “Work where the ships go by.”`,
      'Or is that too much?',
      'I like it.',
      'The second half could be shorter. People read it on a phone, on their way to the ferry, with a coffee in the other hand.',
    ][index % 5] as string;
    return [isGrace ? 'grace' : 'ben', isGrace ? 'ben' : 'grace', 5 * 24 * 60 - index * 30, text];
  });
