import { preloadFirstScreenFonts } from "#brand/fonts/preloadFirstScreenFonts";
import "./page.css";
import { startApp } from "./startApp";

// Add this listener immediately: on iOS, "deviceready" fires only once, before the microtask below runs.
if (window.Capacitor) document.addEventListener("deviceready", startApp);

// Start the first requests in a microtask, after this script has been evaluated. Browsers record the line of code that
// starts each request. While the script is still being evaluated, they have to scan all of it to find that line.
queueMicrotask(() => {
  preloadFirstScreenFonts();
  if (!window.Capacitor) startApp();
});
