import { flushSync } from "react-dom";

/**
 * Replaces the static landing page, which shows before the script has loaded, with the app. The app's own landing page
 * looks the same. If the guest has already focused or tapped a button, this does the same with the button in the app.
 */
export function renderOverLanding(pathname: string, render: () => void) {
  // Other pages render a moment later, after the rest of the start-up code, because they check which requests are
  // running.
  if (pathname !== "/landing") return render();
  // The page has one button and one link, so the tag name is enough to find the same element again.
  const focused = document.querySelector("#root main :focus");
  const pressed = document.querySelector("#root main [data-pressed]");
  flushSync(render);
  const findCounterpart = ({ localName }: Element) => document.querySelector<HTMLElement>(`main ${localName}`);
  if (focused) findCounterpart(focused)?.focus();
  if (pressed) findCounterpart(pressed)?.click();
}
