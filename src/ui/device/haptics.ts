/**
 * Use `notificationAsyncSuccess` when the server has confirmed a payment or submission, and `selectionAsync` for
 * selections.
 */
export { playSelection as selectionAsync, playSuccess as notificationAsyncSuccess } from '@/platform/haptics';
