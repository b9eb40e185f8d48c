import { brandTheme } from "#brand/theme/brandTheme";
import { lighten } from "#brand/theme/colors";

const { primary } = brandTheme;

/** A calm sea in the brand's colour. */
const sea = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 300" preserveAspectRatio="xMidYMid slice">
<defs><linearGradient id="s" x2="0" y2="1"><stop stop-color="${lighten(0.5, primary)}"/><stop offset="1" stop-color="${lighten(0.25, primary)}"/></linearGradient></defs>
<path fill="url(#s)" d="M0 0h400v300H0z"/><circle cx="290" cy="95" r="26" fill="#fff" opacity=".55"/>
<path fill="${lighten(0.17, primary)}" d="M0 165q50-14 100 0t100 0 100 0 100 0v135H0z"/>
<path fill="${lighten(0.09, primary)}" d="M0 205q40 14 80 0t80 0 80 0 80 0 80 0v95H0z"/>
<path fill="${primary}" d="M0 248q50-14 100 0t100 0 100 0 100 0v52H0z"/></svg>`;

/** Pictures of the app's own for cards. `fallback` stands where a card has none. */
export const cardImages = { fallback: `data:image/svg+xml,${encodeURIComponent(sea)}` };
