import { createEditThunk } from '@/data/api/createEditThunk';
import { fetchGuideGet } from './fetchGuideGet';
import { fetchGuideUpdate } from './fetchGuideUpdate';

export const editGuide = createEditThunk('guide', fetchGuideGet, fetchGuideUpdate, { texts: ['description'] });
