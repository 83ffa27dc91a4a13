/** Runs in Node as it is. */
export { StreamTransfer } from '../streamTransfer';
