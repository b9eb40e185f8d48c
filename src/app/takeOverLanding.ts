import { flushSync } from "react-dom";

/**
 * Draws the app over the landing page that stands in the document until then. On the app's own, which looks the same, the
 * button that had the focus keeps it, and what was pressed already is pressed.
 */
export function takeOverLanding(pathname: string, draw: () => void) {
  // It has one button and one link.
  const [focused, pressed] = [":focus", "[data-pressed]"].map((kind) => document.querySelector(`#root main ${kind}`));
  flushSync(draw);
  if (pathname !== "/landing") return;
  const find = ({ localName }: Element) => document.querySelector<HTMLElement>(`main ${localName}`);
  if (focused) find(focused)?.focus();
  if (pressed) find(pressed)?.click();
}
