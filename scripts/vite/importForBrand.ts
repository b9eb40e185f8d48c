import { runnerImport } from "vite";

/** Imports an app module with the constants of a brand's build. */
export async function importForBrand<Module>(file: string, fleetCode: string): Promise<Module> {
  const define = { __FLEET_CODE__: JSON.stringify(fleetCode), navigator: '{ "userAgent": "" }' };
  return (await runnerImport<Module>(file, { configFile: false, define })).module;
}
