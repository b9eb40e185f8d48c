import type { Slices } from "#state/Slices";
import { securityPhotosReducer } from "./securityPhoto/securityPhotos";

export const reducers = { account: { securityPhotos: securityPhotosReducer } } satisfies Slices;
