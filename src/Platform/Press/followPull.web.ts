/** How far a finger pulls, and how far a wheel turns, until letting go refreshes. */
const FINGER = 120;
const WHEEL = 300;
/** Wheels and touch pads don't say when they stop. */
const WHEEL_REST = 200;

const standsAtTop = (target: EventTarget | null, box: HTMLElement): boolean => {
  for (let element = target as Element | null; element && element !== box; element = element.parentElement) {
    if (element.scrollTop > 0) return false;
  }
  return true;
};

/**
 * Follows pulls on a scroll view beyond its top, by finger or wheel. `onPull` hears how much of the way is done, from
 * 0 to 1. Returns what ends it.
 */
export function followPull(box: HTMLElement, onPull: (part: number) => void, onRefresh: () => void): () => void {
  const ended = new AbortController();
  const finger = followFinger(box, onPull, onRefresh);
  const wheel = followWheel(box, onPull, onRefresh);
  const { signal } = ended;
  box.addEventListener('touchstart', finger.start, { signal, passive: true });
  box.addEventListener('touchmove', finger.move, { signal, passive: false });
  box.addEventListener('touchend', finger.end, { signal });
  box.addEventListener('touchcancel', finger.cancel, { signal });
  box.addEventListener('wheel', wheel.turn, { signal, passive: true });
  return () => {
    ended.abort();
    wheel.rest();
  };
}

function followFinger(box: HTMLElement, onPull: (part: number) => void, onRefresh: () => void) {
  let from: { x: number; y: number } | undefined;
  let part = 0;
  const pull = (next: number) => {
    if (next !== part) onPull(next);
    part = next;
  };
  const cancel = () => {
    from = undefined;
    pull(0);
  };
  return {
    cancel,
    start: (event: TouchEvent) => {
      const touch = event.touches.length === 1 && standsAtTop(event.target, box) ? event.touches[0] : undefined;
      // Older iPhones change the touch itself as the finger moves.
      from = touch && { x: touch.clientX, y: touch.clientY };
    },
    move: (event: TouchEvent) => {
      const to = event.touches[0];
      if (!from || !to) return;
      const down = to.clientY - from.y;
      // The first move decides: up or sideways, it belongs to the lists.
      if (part === 0 && down <= Math.abs(to.clientX - from.x)) {
        from = undefined;
        return;
      }
      // The browser would reload the whole page.
      if (event.cancelable) event.preventDefault();
      pull(Math.min(1, Math.max(0, down / FINGER)));
    },
    end: () => {
      const far = part === 1;
      cancel();
      if (far) onRefresh();
    },
  };
}

function followWheel(box: HTMLElement, onPull: (part: number) => void, onRefresh: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let last = -Infinity;
  let turned = 0;
  let pulling = false;
  const rest = () => {
    clearTimeout(timer);
    if (pulling) onPull(0);
    pulling = false;
  };
  return {
    rest,
    turn: (event: WheelEvent) => {
      // A scroll that began further down comes to rest at the top, and does not refresh.
      // By the time of the events: a busy browser hands them over late.
      if (event.timeStamp - last > WHEEL_REST) {
        pulling = !event.ctrlKey && standsAtTop(event.target, box);
        turned = 0;
      }
      last = event.timeStamp;
      clearTimeout(timer);
      timer = setTimeout(rest, WHEEL_REST);
      if (!pulling) return;
      turned = Math.max(0, turned - event.deltaY);
      onPull(Math.min(1, turned / WHEEL));
      if (turned < WHEEL) return;
      pulling = false;
      onPull(0);
      onRefresh();
    },
  };
}
