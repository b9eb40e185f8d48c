import { runnerImport } from "vite";

/** A module of the app, as the brand's build has it. */
export async function importForBrand<Module>(file: string, fleetCode: string): Promise<Module> {
  const define = { __FLEET_CODE__: JSON.stringify(fleetCode), navigator: '{ "userAgent": "" }' };
  return (await runnerImport<Module>(file, { configFile: false, define })).module;
}
