import { NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';

/** Changes whenever a link or a push leads to the page around, which may be open already: it tells of something new. */
export const useLinkArrival = () => useContext(NavigationRouteContext)?.path;
