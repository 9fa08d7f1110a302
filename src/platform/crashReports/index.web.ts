import type { CrashReports } from './types';

export const TouchEventBoundary: CrashReports['TouchEventBoundary'] = ({ children }) => children;
export const createReduxEnhancer: CrashReports['createReduxEnhancer'] = () => (createStore) => createStore;
export const sendCrashReport: CrashReports['sendCrashReport'] = () => undefined;
export const setCrashReportUser: CrashReports['setCrashReportUser'] = () => undefined;
