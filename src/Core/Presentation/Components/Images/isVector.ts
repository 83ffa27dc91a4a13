import type { ImageSource } from '#/Core/Frame/Contracts/images';

/** Whether it is a drawing, which the platform's own image element cannot show on phones. */
export function isVector(image: ImageSource): boolean {
  const address = typeof image === 'object' ? image?.uri : image;
  return typeof address === 'string' && /^data:image\/svg|^(?!data:)[^?#]*\.svg(?:$|[?#])/i.test(address);
}
