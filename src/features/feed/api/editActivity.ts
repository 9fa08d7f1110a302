import { createEditThunk } from '@/data/api/createEditThunk';
import { fetchActivityGet } from './fetchActivityGet';
import { fetchActivityUpdate } from './fetchActivityUpdate';

export const editActivity = createEditThunk('activity', fetchActivityGet, fetchActivityUpdate, { texts: ['text'] });
