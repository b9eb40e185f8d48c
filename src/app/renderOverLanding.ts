import { flushSync } from "react-dom";

/**
 * Renders the app in place of the static landing page, which guests see until the app's JavaScript has loaded. If the
 * guest has already focused or tapped a button there, focuses or clicks the same button in the app.
 */
export function renderOverLanding(pathname: string, render: () => void) {
  // Render only the landing page synchronously. Other pages check which requests are running, so the rest of the
  // start-up code must run first.
  if (pathname !== "/landing") return render();
  // The page has one button and one link, so the tag name is enough to find the same element again.
  const focused = document.querySelector("#root main :focus");
  const pressed = document.querySelector("#root main [data-pressed]");
  flushSync(render);
  const findCounterpart = ({ localName }: Element) => document.querySelector<HTMLElement>(`main ${localName}`);
  if (focused) findCounterpart(focused)?.focus();
  if (pressed) findCounterpart(pressed)?.click();
}
