import type { ReactNode } from 'react';
import { Circle, G, Path, Rect, Text } from 'react-native-svg';

/* Logos of card brands and types of bank accounts, by their names in the API. Their viewport is 50 by 50. */

const cardRect = { y: 9, width: 50, height: 32, rx: 4 };
const outlinedCardRect = { x: 0.5, y: 9.5, width: 49, height: 31, rx: 4, fill: '#FFFFFF' };
const letterProps = { fontFamily: 'Arial', fontWeight: 'bold', textAnchor: 'middle' } as const;

const lightCardOutline = <Rect {...outlinedCardRect} stroke="#000000" strokeOpacity={0.2} strokeWidth={1.04167} />;
const greyCardOutline = <Rect {...outlinedCardRect} stroke="#CCCCCC" />;

/** Vertical bars with one letter each. */
const jcbBands = [
  ['#047AB1', 'J'],
  ['#D42D06', 'C'],
  ['#67B637', 'B'],
] as const;

export const cardLogos: Record<string, ReactNode> = {
  americanExpress: (
    <>
      <Rect {...cardRect} fill="#016FD0" />
      {['AM', 'EX'].map((word, index) => (
        <G key={word} y={index * 13}>
          <Rect x={24} y={13} width={22} height={11} fill="#FFFFFE" />
          <Text {...letterProps} x={35} y={22} fontSize={10} fill="#016FD0">
            {word}
          </Text>
        </G>
      ))}
    </>
  ),
  diners: (
    <>
      {lightCardOutline}
      <Rect x={12} y={13} width={26} height={24} rx={12} fill="#0165AC" />
      <Path d="M23 17.5a8 8 0 0 0 0 15zM27 17.5a8 8 0 0 1 0 15z" fill="#FFFFFF" />
    </>
  ),
  discover: (
    <>
      {lightCardOutline}
      <Path d="M49 27v9.5a4 4 0 0 1-4 4H14C29 39 42 34 49 27z" fill="#F27712" />
      <Text {...letterProps} x={25} y={24} fontSize={8.5} fill="#000000">
        DISC VER
      </Text>
      <Circle cx={25.4} cy={21} r={3.2} fill="#F27712" />
    </>
  ),
  jcb: jcbBands.map(([color, letter], index) => (
    <G key={letter} x={4 + index * 14.5}>
      <Path d="M4 9h9v28a4 4 0 0 1-4 4H0V13a4 4 0 0 1 4-4z" fill={color} />
      <Text {...letterProps} x={6.5} y={29} fontSize={11} fill="#FFFFFF">
        {letter}
      </Text>
    </G>
  )),
  mastercard: (
    <>
      <Circle cx={18} cy={25} r={13} fill="#EB001B" />
      <Circle cx={32} cy={25} r={13} fill="#F79E1B" />
      <Path d="M25 14.05a13 13 0 0 1 0 21.9a13 13 0 0 1 0-21.9z" fill="#FF5F00" />
    </>
  ),
  unionPay: (
    <>
      <Path d="M10 9h14l-6 32H5a4 4 0 0 1-4-5L6 12a4 4 0 0 1 4-3z" fill="#ED171F" />
      <Path d="M22 9h14l-6 32H16z" fill="#082F67" />
      <Path d="M35 9h11a3 3 0 0 1 3 4l-5 25a4 4 0 0 1-4 3H29z" fill="#006A65" />
      <Text {...letterProps} x={25} y={24} fontSize={8} fill="#FFFFFF">
        Union
      </Text>
      <Text {...letterProps} x={25} y={33} fontSize={8} fill="#FFFFFF">
        Pay
      </Text>
    </>
  ),
  visa: (
    <>
      <Rect {...cardRect} fill="#1A1F71" />
      <Text {...letterProps} x={25} y={30} fontSize={15} fontStyle="italic" fill="#FFFFFF">
        VISA
      </Text>
    </>
  ),
};

export const bankAccountLogos: Record<string, ReactNode> = {
  ach: (
    <>
      {greyCardOutline}
      <Path d="M25 14l9 5v12l-9 5-9-5V19z" fill="#35715B" />
      <Path d="M25 14l9 5-9 5-9-5z" fill="#BDCFC7" />
      <Path d="M25 24l9-5v12l-9 5z" fill="#79A18F" />
    </>
  ),
  bacs: (
    <>
      {greyCardOutline}
      <Text {...letterProps} x={25} y={30} fontSize={14} fill="#231F20">
        Bacs
      </Text>
    </>
  ),
  sepa: (
    <>
      <Rect {...cardRect} rx={2} fill="#10298F" />
      <Text {...letterProps} x={27} y={30} fontSize={12} fill="#FFFFFF">
        SEPA
      </Text>
      <Path d="M4 21h6v2H4zM4 26h6v2H4z" fill="#FFBE00" />
    </>
  ),
};
