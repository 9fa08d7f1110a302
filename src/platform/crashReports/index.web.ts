import type { CrashReports } from './types';

export const TouchBoundary: CrashReports['TouchBoundary'] = ({ children }) => children;
export const createReduxEnhancer: CrashReports['createReduxEnhancer'] = () => (createStore) => createStore;
export const reportError: CrashReports['reportError'] = () => undefined;
export const setReportUser: CrashReports['setReportUser'] = () => undefined;
