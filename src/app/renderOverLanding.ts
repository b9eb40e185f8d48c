import { flushSync } from "react-dom";

/**
 * Replaces the static landing page in the document with the app. The app's own landing page looks the same: moves the focus
 * to the same button there, and repeats a tap that came before the app was ready.
 */
export function renderOverLanding(pathname: string, render: () => void) {
  // Other pages are drawn when the start is through: they look at what is being fetched by then.
  if (pathname !== "/landing") return render();
  // The page has one button and one link: the tag tells them apart.
  const focused = document.querySelector("#root main :focus");
  const pressed = document.querySelector("#root main [data-pressed]");
  flushSync(render);
  const findCounterpart = ({ localName }: Element) => document.querySelector<HTMLElement>(`main ${localName}`);
  if (focused) findCounterpart(focused)?.focus();
  if (pressed) findCounterpart(pressed)?.click();
}
