import { preloadFirstScreenFonts } from "#brand/fonts/preloadFirstScreenFonts";
import "./page.css";
import { startApp } from "./startApp";

// Add this listener immediately. iOS sends "deviceready" only once, before the microtask below runs.
if (window.Capacitor) document.addEventListener("deviceready", startApp);

// Run this in a microtask, after the script itself. Browsers record which line of code requests a file. For a request
// during the script's first run, they would read the whole script again to find that line.
queueMicrotask(() => {
  preloadFirstScreenFonts();
  if (!window.Capacitor) startApp();
});
