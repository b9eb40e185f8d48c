import { preloadFirstScreenFonts } from "#brand/fonts/preloadFirstScreenFonts";
import "./page.css";
import { startApp } from "./startApp";

// Add this listener immediately: on iOS, "deviceready" fires only once, before the microtask below runs.
if (window.Capacitor) document.addEventListener("deviceready", startApp);

// Request files in a microtask, when the script itself has run. Browsers record which line of code starts a request.
// During the script's first run, they would have to read the whole script again to find that line.
queueMicrotask(() => {
  preloadFirstScreenFonts();
  if (!window.Capacitor) startApp();
});
