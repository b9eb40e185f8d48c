import { brandTheme } from "#brand/theme/brandTheme";
import { lighten } from "#brand/theme/colors";

const { primary } = brandTheme;
const [sky, haze, far, middle] = [0.5, 0.28, 0.17, 0.09].map((amount) => lighten(amount, primary));

const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 300">
<defs><linearGradient id="s" x2="0" y2="1"><stop stop-color="${haze}"/><stop offset=".6" stop-color="${sky}"/></linearGradient></defs>
<path fill="url(#s)" d="M0 0h400v300H0z"/>
<circle cx="235" cy="128" r="34" fill="#fff" opacity=".18"/><circle cx="235" cy="128" r="22" fill="#fff" opacity=".55"/>
<path fill="${far}" d="M0 165q50-12 100 0t100 0 100 0 100 0v135H0z"/>
<path fill="${middle}" d="M0 205q40 12 80 0t80 0 80 0 80 0 80 0v95H0z"/>
<path fill="${primary}" d="M0 250q50-12 100 0t100 0 100 0 100 0v50H0z"/></svg>`;

/** The address of a picture of our own: a calm sea in the brand's colour. */
export const seascape = `data:image/svg+xml,${encodeURIComponent(drawing)}`;
