import type { Guide } from '@/data/records/guide';
import type { VisibilityType } from '@/data/records/visibility';
import type { AddPicture } from '../../data/data';
import { pickCyclically } from '../../data/lists';
import { drawDesk, drawEvent, drawHouse, drawProduct, drawRoom } from '../../data/pictures';

interface GuidesData {
  guides: Guide[];
}
declare module '../../data/data' {
  interface Data extends GuidesData {}
}

/** A paragraph, or a function that draws an image. */
type TextPart = string | ((variant: number) => string);

const tourStops = ['The front desk', 'The kitchen', 'A quiet corner', 'The studio', 'The terrace', 'The library'];
const longGuide: TextPart[] = Array.from({ length: 30 }, (_, index): TextPart[] => [
  `**${index + 1}. ${pickCyclically(tourStops, index)}**\nTurn ${index % 2 ? 'left' : 'right'} and go on until you see this:`,
  pickCyclically([drawHouse, drawRoom, drawDesk, drawEvent, drawProduct], index),
]).flat();

const sampleGuides: [title: string, visibilityType: VisibilityType, pieces: TextPart[]][] = [
  [
    'Getting In',
    'public',
    [
      'The entrance is on the water side, between the bakery and the bicycle stands.',
      drawHouse,
      'Ring at **Harbor Pier**. The front desk is there from 8 to 18, or call +49 40 5550 1234.',
    ],
  ],
  [
    'The Coffee Machine',
    'networkMembers',
    [
      '**Before the first cup**\nFill the tank on the left up to the line. _Never_ with sparkling water.',
      drawProduct,
      'Press the cup that you like, and wait for the second beep.',
      drawDesk,
      'It asks to be cleaned after fifty cups: there are tablets in the drawer below. More at https://example.com/coffee',
    ],
  ],
  [
    'Printing and Scanning, from Your Own Laptop or from a Phone, in Colour and on Both Sides',
    'members',
    ['Choose the printer **Quay 2** and the tray with your paper.', drawDesk],
  ],
  ['A Tour of the House', 'networkMembers', longGuide],
  ['Closing the Building', 'admins', ['Lights, windows, terrace door, alarm: in this order.']],
];

export const createData = (addPicture: AddPicture): GuidesData => ({
  guides: sampleGuides.map(([title, visibilityType, pieces], index) => {
    const id = `guide-${index + 1}`;
    const media: Guide['media'] = [];
    const texts = pieces.map((piece, position) => {
      if (typeof piece === 'string') return piece;
      const key = `${id}-${position}`;
      const url = addPicture(key, piece(position));
      media.push({ key, url });
      return `![](${url})`;
    });
    return {
      id,
      organizationRef: 'harbor-pier',
      title,
      description: texts.join('\n\n'),
      locale: 'en',
      visibilityType,
      media,
    };
  }),
});
