import type { Page } from '@playwright/test';

/**
 * As in Safari's private windows, where a transaction completes though its blob was refused. One that has a text as well
 * never ends there, and all others wait for it from then on.
 */
export const storeNoBlobs = (page: Page): Promise<unknown> =>
  page.addInitScript(() => {
    const kinds = new WeakMap<IDBTransaction, string>();
    const { put } = Object.getOwnPropertyDescriptors(IDBObjectStore.prototype);
    IDBObjectStore.prototype.put = function (file: { content: unknown }) {
      const kind = typeof file.content;
      if ((kinds.get(this.transaction) ?? kind) !== kind) sessionStorage.setItem('hangs', 'yes');
      kinds.set(this.transaction, kind);
      if (kind === 'string') return put.value!.call(this, file);
      return Object.defineProperty(this.get(''), 'error', { value: new DOMException('No blobs', 'UnknownError') });
    };
    const { transaction } = Object.getOwnPropertyDescriptors(IDBDatabase.prototype);
    IDBDatabase.prototype.transaction = function (...all) {
      const begun = transaction.value!.apply(this, all);
      return sessionStorage.getItem('hangs') ? Object.assign(begun, { addEventListener() {} }) : begun;
    };
  });
