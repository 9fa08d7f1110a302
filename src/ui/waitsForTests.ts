import { configure } from '@testing-library/react-native/build/config';

/** Long timeout for busy machines. It doesn't slow down passing tests. */
configure({ asyncUtilTimeout: 20_000 });
