/** Whether the text was copied. Only over https and on localhost. */
export const copyText = (text: string): Promise<boolean> =>
  navigator.clipboard.writeText(text).then(
    () => true,
    () => copyByHand(text),
  );

/** Copies as pages did before there was a clipboard for them: browsers still allow it in a frame of another site. */
function copyByHand(text: string): boolean {
  const field = document.createElement('textarea');
  field.value = text;
  document.body.append(field);
  field.select();
  const isCopied = document.execCommand('copy');
  field.remove();
  return isCopied;
}
