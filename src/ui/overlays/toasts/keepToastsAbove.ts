/** A `ref` for a bar that sticks to the lower edge of the page: toasts show above it, so that it can be used. */
export function keepToastsAbove(bar: HTMLElement | null) {
  if (!bar || !("ResizeObserver" in window)) return;
  const { style } = document.documentElement;
  const observer = new ResizeObserver(() => {
    // From a tablet's width on it may stand in the page's flow.
    const isBarSticky = getComputedStyle(bar).position === "sticky";
    style.setProperty("--above-footer", isBarSticky ? `${bar.offsetHeight}px` : "0px");
  });
  observer.observe(bar);
  return () => {
    observer.disconnect();
    style.removeProperty("--above-footer");
  };
}
