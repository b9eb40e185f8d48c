import { flushSync } from "react-dom";

/**
 * Draws the app over the landing page that stands in the document until then. On the app's own, which looks the same, the
 * button that had the focus keeps it, and what was pressed already is pressed.
 */
export function renderOverLanding(pathname: string, draw: () => void) {
  // Other pages are drawn when the start is through: they look at what is being fetched by then.
  if (pathname !== "/landing") return draw();
  // The page has one button and one link: the tag tells them apart.
  const focused = document.querySelector("#root main :focus");
  const pressed = document.querySelector("#root main [data-pressed]");
  flushSync(draw);
  const findCounterpart = ({ localName }: Element) => document.querySelector<HTMLElement>(`main ${localName}`);
  if (focused) findCounterpart(focused)?.focus();
  if (pressed) findCounterpart(pressed)?.click();
}
