import type { ReactNode } from "react";

export interface ShownToast {
  id: number;
  content: ReactNode;
  /** A new toast replaces any toast with the same subject. */
  subject?: string;
  className: string;
  progressClassName: string;
  /** Time until the toast closes, in milliseconds. */
  autoClose: number;
  /** Whether a click or the close button closes the toast. Otherwise it stays until `autoClose` has passed. */
  canBeClosed: boolean;
}

let shownToasts: readonly ShownToast[] = [];
let lastToastId = 0;
const listeners = new Set<() => void>();

function setShownToasts(next: typeof shownToasts) {
  shownToasts = next;
  for (const listener of listeners) listener();
}

/** Visible toasts, the newest last. They aren't in the Redux store, because they contain React elements. */
export const toastList = {
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  get: () => shownToasts,
  /** Returns the toast's id. */
  add(toast: Omit<ShownToast, "id">) {
    lastToastId += 1;
    const otherToasts = shownToasts.filter(({ subject }) => !subject || subject !== toast.subject);
    setShownToasts([...otherToasts, { ...toast, id: lastToastId }]);
    return lastToastId;
  },
  close: (id: number) => setShownToasts(shownToasts.filter((toast) => toast.id !== id)),
  closeAll: () => setShownToasts([]),
};
