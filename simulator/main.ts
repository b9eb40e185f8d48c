import { createServer } from "./server";
import { getLogins } from "./world/accounts";
import { createWorld } from "./world/World";

const port = Number(process.env.PORT ?? 4600);
const address = `http://localhost:${port}`;
/** Folder of the built app. Defaults to `dist/`. */
const folder = process.env.BUILD_FOLDER;

try {
  await createServer(folder).listen({ port, host: "0.0.0.0" });
} catch (error) {
  if ((error as NodeJS.ErrnoException).code !== "EADDRINUSE") throw error;
  console.error(`Port ${port} is already in use. Choose another one: PORT=${port + 1} npm start`);
  process.exit(1);
}

console.log(`
  Guest app             ${address}
  Simulator settings    ${address}/simulator

  Guests who can sign in, with their passwords:`);
for (const { login, password, role } of getLogins(createWorld("first"))) {
  console.log(`    ${login.padEnd(32)} ${password}${role === "crew" ? "   (crew member)" : ""}`);
}
console.log();
