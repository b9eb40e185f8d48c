/** A `ref` for a bar at the lower edge of the page: toasts show above it, so that it can be used. */
export function keepClearOfToasts(bar: HTMLElement | null) {
  if (!bar || !("ResizeObserver" in window)) return;
  const { style } = document.documentElement;
  const observer = new ResizeObserver(() => style.setProperty("--above-footer", `${bar.offsetHeight}px`));
  observer.observe(bar);
  return () => {
    observer.disconnect();
    style.removeProperty("--above-footer");
  };
}
