import { createEditThunk } from '@/data/api/createEditThunk';
import { fetchGuideGet } from './fetchGuideGet';
import { fetchGuideUpdate } from './fetchGuideUpdate';

export const changeGuide = createEditThunk('guide', fetchGuideGet, fetchGuideUpdate, { texts: ['description'] });
