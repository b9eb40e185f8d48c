import { fetchFirstFonts } from "#brand/fonts/fetchFirstFonts";
import "./page.css";
import { startApp } from "./startApp";

// Behind the script's own turn: the browser notes which line asks for a file, and would read the whole script again for
// one at its top.
queueMicrotask(() => {
  fetchFirstFonts();
  if (window.Capacitor) document.addEventListener("deviceready", startApp);
  else startApp();
});
