/** `notificationAsyncSuccess`: the server has confirmed something paid or sent. `selectionAsync`: a light choice. */
export { playSelection as selectionAsync, playSuccess as notificationAsyncSuccess } from '@/platform/haptics';
