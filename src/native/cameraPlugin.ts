import { callPlugin, getPlugin } from "./bridge";

const Direction = { REAR: "REAR", FRONT: "FRONT" } as const;
const ResultType = { URI: "uri", BASE_64: "base64", DATA_URL: "dataUrl" } as const;
const Source = { PROMPT: "PROMPT", CAMERA: "CAMERA", PHOTOS: "PHOTOS" } as const;

interface PhotoOptions {
  /** From 0 to 100. */
  quality?: number;
  allowEditing?: boolean;
  resultType?: (typeof ResultType)[keyof typeof ResultType];
  source?: (typeof Source)[keyof typeof Source];
  saveToGallery?: boolean;
  direction?: (typeof Direction)[keyof typeof Direction];
  width?: number;
  height?: number;
  correctOrientation?: boolean;
}
type PickImagesOptions = Pick<PhotoOptions, "quality" | "resultType"> & { limit?: number };

interface CameraPlugin {
  checkPermissions(): Promise<Record<string, string>>;
  requestPermissions(options?: { permissions: string[] }): Promise<Record<string, string>>;
  getPhoto(options: PhotoOptions): Promise<{ base64String?: string; webPath?: string; format?: string }>;
  pickImages(options: PickImagesOptions): Promise<{ photos: { webPath: string }[] }>;
}

const callCamera = async <Result>(call: (camera: CameraPlugin) => Promise<Result>) =>
  (await callPlugin("Camera", call)) || null;

/**
 * The phone's camera and photo library. Calls return null if there is no camera or permission, or if the guest cancels.
 */
export const cameraPlugin = {
  Direction,
  ResultType,
  Source,
  isAvailable: () => !!getPlugin("Camera"),
  checkPermissions: () => callCamera((camera) => camera.checkPermissions()),
  requestPermissions: (options?: { permissions: string[] }) =>
    callCamera((camera) => camera.requestPermissions(options)),
  getPhoto: (options?: PhotoOptions) =>
    callCamera((camera) =>
      camera.getPhoto({
        quality: 90,
        allowEditing: false,
        resultType: ResultType.URI,
        source: Source.CAMERA,
        saveToGallery: false,
        ...options,
      }),
    ),
  pickImages: (options?: PickImagesOptions) =>
    callCamera((camera) => camera.pickImages({ quality: 90, limit: 5, resultType: ResultType.URI, ...options })),
};
