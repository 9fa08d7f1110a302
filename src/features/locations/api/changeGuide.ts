import { storeChange } from '@/data/api/storeChange';
import { fetchGuideGet } from './fetchGuideGet';
import { fetchGuideUpdate } from './fetchGuideUpdate';

export const changeGuide = storeChange('guide', fetchGuideGet, fetchGuideUpdate, { texts: ['description'] });
