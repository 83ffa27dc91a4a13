import type { APIRequest } from '#/Core/Frame/Contracts/server';

export const configurationRequest: APIRequest = {
  path: 'configuration',
  params: { include_fields: ['translations'] },
  outlivesSession: true,
  keepsNulls: true,
};
