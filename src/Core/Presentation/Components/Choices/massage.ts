import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';

/** What a studio's server asks of a customer who books a massage: one item of each type, three levels deep. */
export const massage: ChoiceItem & { positions: string[]; is_in_summary: boolean } = {
  id: 301,
  type: 'default',
  title: 'Your massage',
  description: 'Tell us what does you good. All of it can be changed until the evening before.',
  value: 1,
  positions: ['configurator'],
  is_in_summary: true,
  choice_items: [
    {
      id: 310,
      type: 'radio',
      title: 'Calm',
      description: 'Long, slow strokes from head to foot',
      display_price: '£60',
      value: 1,
      choice_items: [
        {
          id: 311,
          type: 'select',
          title: 'With a scented oil',
          display_price: '£5',
          value: 1,
          customize: { color: '#703597' },
          choice_items: [{ id: 312, type: 'text', customize: { label: 'Which scent do you like?' } }],
        },
      ],
    },
    {
      id: 320,
      type: 'radio',
      title: 'Deep',
      description: 'For tired backs and shoulders',
      display_price: '£75',
      value: 0,
    },
    {
      id: 330,
      type: 'checkbox',
      title: 'Tea on the terrace',
      description: 'Half an hour of <b>silence</b> afterwards',
      value: 0,
    },
    {
      id: 340,
      type: 'check',
      title: 'I bring friends',
      description: 'Each of you gets a room',
      value: 1,
      choice_items: [{ id: 341, type: 'stepper', title: 'Friends', value: 1, min_value: 1, max_value: 4 }],
    },
    {
      id: 350,
      type: 'text',
      customize: {
        label: 'A gift for the team',
        prefix: '£',
        validation_error_message: 'With less than £2 the bank takes all of it',
      },
      min_value: 2,
    },
    {
      id: 360,
      type: 'input',
      title: 'Phone',
      customize: { label: 'Phone, for the day itself', keyboardType: 'phone-pad' },
    },
  ],
};
