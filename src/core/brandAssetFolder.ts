import { FLEET_CODE, type FleetCode } from "./settings";

/** Root folder of each brand in the content service. */
export const BRAND_ASSET_FOLDERS: Record<FleetCode, string> = { LKQ: "lkq", VRX: "main", QMR: "quillmar" };

export const brandAssetFolder = BRAND_ASSET_FOLDERS[FLEET_CODE];
