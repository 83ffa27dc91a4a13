import { OpenForm } from './OpenForm';

test('a form that has been closed takes its answer without a change of the open one', () => {
  const forms = new OpenForm<{ id?: number; name?: string }>({});
  const seen: unknown[] = [];
  forms.shown.subscribe((value) => seen.push(value));
  const sent = forms.form;
  sent.update({ name: 'Anna' });
  forms.open({ name: 'Ben' });
  sent.update({ id: 55 });
  forms.form.update({ id: 56 });
  expect(seen).toEqual([{}, { name: 'Anna' }, { name: 'Ben' }, { name: 'Ben', id: 56 }]);
  expect(sent.value).toEqual({ id: 55, name: 'Anna' });
});
