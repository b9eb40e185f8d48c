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

let shownToasts: readonly ShownToast[] = [];
let lastToastId = 0;
const listeners = new Set<() => void>();

function setShownToasts(next: typeof shownToasts) {
  shownToasts = next;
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
  get: () => shownToasts,
  /** Answers with the toast's id. */
  add(toast: Omit<ShownToast, "id">) {
    lastToastId += 1;
    const otherToasts = shownToasts.filter(({ subject }) => !subject || subject !== toast.subject);
    setShownToasts([...otherToasts, { ...toast, id: lastToastId }]);
    return lastToastId;
  },
  close: (id: number) => setShownToasts(shownToasts.filter((toast) => toast.id !== id)),
  closeAll: () => setShownToasts([]),
};
