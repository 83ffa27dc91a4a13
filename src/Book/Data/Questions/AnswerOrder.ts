/** Answers of the server may overtake each other: one to an earlier request must not replace that to a later one. */
export class AnswerOrder {
  private requests = 0;
  private answered = 0;

  /** Call it as a request is sent, and what it gives with the answer: false when a later request has been answered. */
  expect(): () => boolean {
    const request = ++this.requests;
    return () => {
      if (request < this.answered) return false;
      this.answered = request;
      return true;
    };
  }
}
