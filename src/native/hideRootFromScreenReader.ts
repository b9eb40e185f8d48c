let restoreTimer: ReturnType<typeof setTimeout> | undefined;

/**
 * Hides the page from screen readers while another window opens on top of it. Shows the page again after `duration`
 * milliseconds.
 */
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
