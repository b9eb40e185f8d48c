import { logApp } from "#core/loggers";
import { getPlugin } from "./bridge";

const BARCODE_HINTS = {
  ALL: 17,
  QR_CODE: 0,
  AZTEC: 1,
  CODABAR: 2,
  CODE_39: 3,
  CODE_93: 4,
  CODE_128: 5,
  DATA_MATRIX: 6,
  MAXICODE: 7,
  ITF: 8,
  EAN_13: 9,
  EAN_8: 10,
  PDF_417: 11,
  RSS_14: 12,
  RSS_EXPANDED: 13,
  UPC_A: 14,
  UPC_E: 15,
  UPC_EAN_EXTENSION: 16,
};
const BARCODE_ORIENTATIONS = { PORTRAIT: 1, LANDSCAPE: 2, ADAPTIVE: 3 };
const BARCODE_CAMERA_DIRECTIONS = { BACK: 1, FRONT: 2 };

const BARCODE_SCAN_DEFAULTS = {
  hint: BARCODE_HINTS.ALL,
  scanInstructions: "Point your camera at a barcode",
  scanButton: false,
  cameraDirection: BARCODE_CAMERA_DIRECTIONS.BACK,
  scanOrientation: BARCODE_ORIENTATIONS.PORTRAIT,
  android: {},
  web: { showCameraSelection: true, scannerFPS: 30 },
  scanText: null as string | null,
};

type BarcodeScanOptions = Partial<
  Omit<typeof BARCODE_SCAN_DEFAULTS, "hint" | "cameraDirection" | "scanOrientation"> & {
    hint: keyof typeof BARCODE_HINTS;
    cameraDirection: keyof typeof BARCODE_CAMERA_DIRECTIONS;
    scanOrientation: keyof typeof BARCODE_ORIENTATIONS;
  }
>;

interface BarcodeScannerPlugin {
  scanBarcode(options: typeof BARCODE_SCAN_DEFAULTS): Promise<{ ScanResult?: string } | undefined>;
}

export const BARCODE_SCANNER_UNAVAILABLE = new Error("barcode scanner unavailable");
export const CAMERA_PERMISSION_MESSAGE =
  "Access to the camera has been prohibited; please enable it in the Settings app to continue.";

const CAMERA_ERRORS: unknown[] = [
  "Illegal access",
  "unable to obtain video capture device",
  CAMERA_PERMISSION_MESSAGE,
  BARCODE_SCANNER_UNAVAILABLE.message,
];

/** Whether a scan failed because the app can't use the camera. */
export const isCameraError = (error: unknown) => CAMERA_ERRORS.includes((error as Error | null)?.message ?? error);

/** Whether the scan failed because the guest cancelled it. Older plugin versions report this without an error code. */
const isCancellationError = ({ code, message }: { code?: string; message?: string }) =>
  code === "OS-PLUG-BARC-0006" || /cancelled/i.test(message ?? "");

/** Opens the camera and returns the scanned barcode's text, or `{ cancelled: true }` if there is none. */
export async function scanBarcode(options: BarcodeScanOptions = {}): Promise<{ text: string } | { cancelled: true }> {
  const plugin = getPlugin<BarcodeScannerPlugin>("CapacitorBarcodeScanner");
  if (!plugin) throw BARCODE_SCANNER_UNAVAILABLE;
  const { hint, cameraDirection, scanOrientation, ...others } = options;
  try {
    const result = await plugin.scanBarcode({
      ...BARCODE_SCAN_DEFAULTS,
      ...others,
      ...(hint && { hint: BARCODE_HINTS[hint] }),
      ...(cameraDirection && { cameraDirection: BARCODE_CAMERA_DIRECTIONS[cameraDirection] }),
      ...(scanOrientation && { scanOrientation: BARCODE_ORIENTATIONS[scanOrientation] }),
    });
    return result?.ScanResult ? { text: result.ScanResult } : { cancelled: true };
  } catch (error) {
    if (isCancellationError(error as Error)) return { cancelled: true };
    logApp("Scan error:", error);
    if (/camera access|permissions/i.test((error as Error).message)) throw CAMERA_PERMISSION_MESSAGE;
    throw error;
  }
}
