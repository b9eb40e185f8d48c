import { fileURLToPath } from "node:url";
import Fastify from "fastify";
import { readAddress, withoutWorld } from "./frame/address";
import { addControls } from "./frame/controls";
import { admitOtherOrigins } from "./frame/otherOrigins";
import { addPages } from "./frame/pages";
import { addresses, addServices, routePath } from "./frame/serve";
import { addChatSocket } from "./frame/socket";
import { addSimulatorPage } from "./page/addSimulatorPage";
import { SERVICES } from "./services";

/** The operator's servers and the app's own page on one port. */
export function createServer(folder = fileURLToPath(new URL("../dist", import.meta.url))) {
  const app = Fastify({
    bodyLimit: 20_000_000,
    forceCloseConnections: true,
    routerOptions: { ignoreTrailingSlash: true, maxParamLength: 1000 },
    rewriteUrl: (request) => {
      const url = request.url ?? "/";
      const address = readAddress(url);
      if (!address) {
        const [rest, worldId] = withoutWorld(url);
        if (worldId) request.headers.world = worldId;
        return rest;
      }
      addresses.set(request, address);
      return routePath(address);
    },
  });

  // Sign-ins name a form type and send no body, which the ready-made parsers refuse.
  app.removeAllContentTypeParsers();
  app.addContentTypeParser("*", { parseAs: "string" }, ({ headers }, text, done) => {
    if (headers["content-type"]?.includes("urlencoded"))
      return done(null, Object.fromEntries(new URLSearchParams(String(text))));
    try {
      done(null, text ? JSON.parse(String(text)) : null);
    } catch {
      done(null, text);
    }
  });

  admitOtherOrigins(app);
  addControls(app);
  addSimulatorPage(app);
  addServices(app, SERVICES);
  addPages(app, folder);
  addChatSocket(app);
  return app;
}
