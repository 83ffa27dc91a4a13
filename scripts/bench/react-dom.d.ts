/** What the measured pages use of it. The application itself reaches it through React Native alone. */
declare module 'react-dom' {
  export function flushSync(run: () => void): void;
}

declare module 'react-dom/client' {
  import type { ReactNode } from 'react';

  export interface Root {
    render(page: ReactNode): void;
    unmount(): void;
  }
  export function createRoot(element: object): Root;
}
