/**
 * Ref callback for a bar that sticks to the bottom of the page. Toasts then appear above the bar instead of covering
 * it.
 */
export function keepToastsAbove(bar: HTMLElement | null) {
  if (!bar || !("ResizeObserver" in window)) return;
  const { style } = document.documentElement;
  const observer = new ResizeObserver(() => {
    // On tablets and wider screens, the bar may scroll with the page. Toasts can then ignore it.
    const isBarSticky = getComputedStyle(bar).position === "sticky";
    style.setProperty("--above-footer", isBarSticky ? `${bar.offsetHeight}px` : "0px");
  });
  observer.observe(bar);
  return () => {
    observer.disconnect();
    style.removeProperty("--above-footer");
  };
}
