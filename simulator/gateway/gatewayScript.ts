import { createHash } from "node:crypto";
import { readFileSync } from "node:fs";

const read = (name: string) => readFileSync(new URL(`./${name}`, import.meta.url), "utf8");

const script = read("session.js");

export const fieldPage = read("field.html");

/** The gateway's version, as the operator names it, and the operator's number there. */
export const GATEWAY_VERSION = "82";
export const GATEWAY_MERCHANT = "TIDEWELL01";

/** The library that a page runs; each world has a gateway of its own. */
export const gatewayScript = (worldId: string) => script.replace("%GATEWAY%", `/w/${worldId}/outside/gateway`);

export const gatewayDigest = (worldId: string) =>
  `sha384-${createHash("sha384").update(gatewayScript(worldId)).digest("base64")}`;
