export { SystemSlider as Slider } from './SystemSlider';
