import { createHash } from "node:crypto";
import { readFileSync } from "node:fs";

export const passwordlessScript = readFileSync(new URL("./passwordless.js", import.meta.url), "utf8");

export const passwordlessScriptDigest = `sha384-${createHash("sha384").update(passwordlessScript).digest("base64")}`;
