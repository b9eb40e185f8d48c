import { fileURLToPath } from "node:url";
import Fastify from "fastify";
import { addSimulatorPage } from "./controlPage/addSimulatorPage";
import { addBuiltApp } from "./http/addBuiltApp";
import { addChatSocket } from "./http/addChatSocket";
import { addSimulatorApi } from "./http/addSimulatorApi";
import { allowCrossOriginRequests } from "./http/allowCrossOriginRequests";
import { addServices, toRoutePath } from "./http/handleRequest";
import { parseRequestUrl, splitWorldPrefix } from "./http/requestUrl";
import { SERVICES } from "./services";

/** Creates a server that serves the app and simulates all of the operator's servers, on a single port. */
export function createServer(folder = fileURLToPath(new URL("../dist", import.meta.url))) {
  const app = Fastify({
    bodyLimit: 20_000_000,
    forceCloseConnections: true,
    routerOptions: { ignoreTrailingSlash: true, maxParamLength: 1000 },
    rewriteUrl: ({ url = "/" }) => {
      const target = parseRequestUrl(url);
      return target ? toRoutePath(target) : splitWorldPrefix(url).rest;
    },
  });

  // Sign-in requests have a form's content type but no body. Fastify's own parsers reject them.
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

  allowCrossOriginRequests(app);
  addSimulatorApi(app);
  addSimulatorPage(app);
  addServices(app, SERVICES);
  addBuiltApp(app, folder);
  addChatSocket(app);
  return app;
}
