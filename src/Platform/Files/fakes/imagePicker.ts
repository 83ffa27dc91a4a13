import type { ImagePicker, PickedAsset, PickOptions } from '../types';

/** Each pick takes the next entry of `answers`; an error stands for a refusal, and without an entry it is cancelled. */
class FakeImagePicker implements ImagePicker {
  readonly answers: (PickedAsset[] | Error)[] = [];
  readonly asked: { from: 'library' | 'camera'; options?: PickOptions }[] = [];

  fromLibrary = (options?: PickOptions) => this.pick('library', options);
  fromCamera = (options?: PickOptions) => this.pick('camera', options);

  reset(): void {
    this.answers.length = 0;
    this.asked.length = 0;
  }

  private async pick(from: 'library' | 'camera', options?: PickOptions): Promise<PickedAsset[]> {
    this.asked.push({ from, options });
    const answer = this.answers.shift() ?? [];
    if (answer instanceof Error) throw answer;
    return answer;
  }
}

export const imagePicker = new FakeImagePicker();
