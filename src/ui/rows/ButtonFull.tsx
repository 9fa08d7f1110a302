export { ButtonFullAndroid as ButtonFull, type ButtonFullProps } from './ButtonFullAndroid';
