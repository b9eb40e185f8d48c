import { deviceDetect } from "#core/deviceDetect";

const SYSTEM_FONT = "-apple-system-body";

/** The phone's own text size in pixels. Phones that don't tell it enlarge the page themselves. */
export function getDeviceTextSize() {
  // A Mac knows the font, too, at a size of its own.
  if (!deviceDetect().isIOS || !CSS.supports("font", SYSTEM_FONT)) return;
  const probe = document.createElement("span");
  probe.style.font = SYSTEM_FONT;
  document.body.append(probe);
  const size = Number.parseFloat(getComputedStyle(probe).fontSize);
  probe.remove();
  return size || undefined;
}
