import { escapeHtml } from "../controlPage/escapeHtml";
import { notFound } from "../http/HttpError";
import { readMapTile } from "../http/readMapTile";
import { type Call, FileResponse, type Service } from "../http/Service";
import { passwordlessScript } from "../passwordless/passwordlessScript";
import { getPictureSvg } from "../pictures/getPictureSvg";

const toSvgResponse = (content: string) =>
  new FileResponse("image/svg+xml", content, { "cache-control": "max-age=3600" });

/** Returns a page that stands in for an external website and shows the website's address. */
const createOutsidePage = ({ params }: Call) =>
  new FileResponse(
    "text/html; charset=utf-8",
    `<!doctype html><html lang="en"><meta name="viewport" content="width=device-width"><title>Outside the app</title><body style="font:18px/1.5 Georgia,serif;color:#17364d;background:#f4efe6;margin:0;display:grid;place-content:center;min-height:100vh;text-align:center"><h1>You have left the app</h1><p>Here would be <strong>${escapeHtml(params["*"] ?? "")}</strong></p><p><a href="/" style="color:#14556d">Back on board</a></p></body></html>`,
  );

/** External services: the brand's website, map tiles and marketing. */
export const outsideService: Service = {
  area: "outside",
  open: {
    "GET /brand/pictures/:name": ({ params }) => {
      const found = getPictureSvg(params.name?.replace(".svg", "") ?? "");
      if (!found) throw notFound("Picture");
      return toSvgResponse(found);
    },
    "GET /passwordless.js": () => new FileResponse("text/javascript; charset=utf-8", passwordlessScript),
    // The satellite map uses the same tiles as the app's own map.
    "GET /tiles/satellite/:zoom/:x/:y": async ({ params }) => {
      const tile = await readMapTile(params);
      if (!tile) throw notFound("Tile");
      return new FileResponse("image/png", tile, { "cache-control": "max-age=3600" });
    },
    "GET /*": createOutsidePage,
    "POST /marketing/api/*": () => undefined,
  },
};
