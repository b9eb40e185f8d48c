import { createServer } from "./server";
import { getLogins } from "./world/accounts";
import { createWorld } from "./world/World";

const port = Number(process.env.PORT ?? 4600);
const address = `http://localhost:${port}`;

try {
  await createServer().listen({ port, host: "0.0.0.0" });
} catch (error) {
  if ((error as NodeJS.ErrnoException).code !== "EADDRINUSE") throw error;
  console.error(`Port ${port} is taken. PORT chooses another: PORT=${port + 1} npm start`);
  process.exit(1);
}

console.log(`
  The guest app    ${address}
  Ship and clock   ${address}/simulator

  Sign in as`);
for (const { login, password, role } of getLogins(createWorld("first"))) {
  console.log(`    ${login.padEnd(32)} ${password}${role === "crew" ? "   (crew)" : ""}`);
}
console.log();
