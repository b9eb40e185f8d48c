let restoreTimer: ReturnType<typeof setTimeout> | undefined;

/** Keeps screen readers out of the page while a window opens above it. A further call starts the time anew. */
export function hideRootFromScreenReader(duration = 4000) {
  const root = document.getElementById("root");
  if (!root) return;
  clearTimeout(restoreTimer);
  root.setAttribute("tabindex", "-1");
  root.setAttribute("aria-hidden", "true");
  restoreTimer = setTimeout(() => {
    root.removeAttribute("tabindex");
    root.removeAttribute("aria-hidden");
  }, duration);
}
