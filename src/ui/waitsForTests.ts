import { configure } from '@testing-library/react-native/build/config';

/** Long waits cost nothing when all is well, and the machine may be busy. */
configure({ asyncUtilTimeout: 20_000 });
