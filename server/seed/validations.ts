import type { FormRules } from '#/Core/Data/Validation/types';

export const passwordRule = 'A password has at least eight characters.';

/** The rules that the device checks before it sends a form. "repeat_password" has none: the server compares. */
export const validations = (): FormRules[] => [
  {
    path: 'register',
    fields: [
      { name: 'email', regex: '/^[^\\s@]+@[^\\s@]+\\.[a-z]{2,}$/i', required: true },
      { name: 'password', regex: '^.{8,}$', required: true },
      { name: 'first_name', regex: '\\S', required: true },
      { name: 'last_name', regex: '\\S', required: true },
      { name: 'phone', regex: '^\\+\\d{7,15}$', required: true },
    ],
  },
];
