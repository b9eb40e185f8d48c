import "#brand/fonts/fetchFirstFonts";
import "./page.css";
import { startApp } from "./startApp";

if (window.Capacitor) document.addEventListener("deviceready", startApp);
else startApp();
