import type { ReactNode } from "react";

export interface ShownToast {
  id: number;
  content: ReactNode;
  /** A newer toast with the same subject takes its place. */
  subject?: string;
  className: string;
  progressClassName: string;
  /** Milliseconds */
  autoClose: number;
  /** Typed toasts close on a click and have a button for it, styled ones wait for their time. */
  canBeClosed: boolean;
}

let shown: readonly ShownToast[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

function update(next: typeof shown) {
  shown = next;
  for (const listener of listeners) listener();
}

/** The toasts on the screen, the newest last. They live outside of the store: what they hold isn't plain data. */
export const toastList = {
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  get: () => shown,
  /** Answers with the toast's id. */
  add(toast: Omit<ShownToast, "id">) {
    lastId += 1;
    const others = shown.filter(({ subject }) => !subject || subject !== toast.subject);
    update([...others, { ...toast, id: lastId }]);
    return lastId;
  },
  close: (id: number) => update(shown.filter((toast) => toast.id !== id)),
  closeAll: () => update([]),
};
