import { preloadFirstScreenFonts } from "#brand/fonts/preloadFirstScreenFonts";
import "./page.css";
import { startApp } from "./startApp";

// At once: an iPhone sends its one event before it runs what is queued here.
if (window.Capacitor) document.addEventListener("deviceready", startApp);

// Behind the script's own turn: the browser notes which line asks for a file, and would read the whole script again for
// one at its top.
queueMicrotask(() => {
  preloadFirstScreenFonts();
  if (!window.Capacitor) startApp();
});
