/**
 * Gives the last answer again to who asks the same, also while it is still on its way. An answer belongs to its own
 * question only, whichever comes first, and a failure is not kept.
 */
export class LastAnswer<T> {
  private question: readonly unknown[] = [];
  private answer?: Promise<T>;

  /** The parts of a question compare by identity. */
  ask(question: readonly unknown[], load: () => Promise<T>): Promise<T> {
    if (this.answer && question.every((part, index) => part === this.question[index])) return this.answer;
    const answer = load();
    this.question = question;
    this.answer = answer;
    answer.catch(() => answer === this.answer && this.forget());
    return answer;
  }

  forget(): void {
    this.answer = undefined;
  }
}
