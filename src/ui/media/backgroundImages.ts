import { seascape } from "./seascape";

/** What lies behind whole pages. */
export const backgroundImages = { background: seascape };
