import { deviceDetect } from "#core/deviceDetect";

const SYSTEM_FONT = "-apple-system-body";

/**
 * Returns the text size from the phone's settings, in pixels. Returns undefined for phones that enlarge web pages
 * themselves.
 */
export function getDeviceTextSize() {
  // Macs also support this font, but its size there is unrelated to the text size on iPhones.
  if (!deviceDetect().isIOS || !CSS.supports("font", SYSTEM_FONT)) return;
  const probe = document.createElement("span");
  probe.style.font = SYSTEM_FONT;
  document.body.append(probe);
  const size = Number.parseFloat(getComputedStyle(probe).fontSize);
  probe.remove();
  return size || undefined;
}
