/** How long React may take between making a view and mounting it. */
const PATIENCE = 10_000;

interface Disposable {
  dispose(): void;
}

/**
 * React makes views that it never mounts: when another fails in the first drawing, or waits for something. What they
 * have begun by then would go on for ever, so those that are not mounted after a while are disposed of.
 */
export class Abandoned {
  private recent = new Set<Disposable>();
  private older = new Set<Disposable>();
  private isWatching = false;

  expect(view: Disposable): void {
    this.recent.add(view);
    if (!this.isWatching) this.watch();
  }

  arrived(view: Disposable): void {
    if (!this.recent.delete(view)) this.older.delete(view);
  }

  private watch(): void {
    this.isWatching = true;
    setTimeout(() => this.sweep(), PATIENCE);
  }

  private sweep(): void {
    const abandoned = this.older;
    this.older = this.recent;
    this.recent = new Set();
    this.isWatching = false;
    if (this.older.size > 0) this.watch();
    for (const view of abandoned) view.dispose();
  }
}
