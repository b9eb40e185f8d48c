import { mapTile } from "../frame/mapTile";
import { notFound } from "../frame/refusal";
import { type Call, File, type Service } from "../frame/Service";
import { escaped } from "../page/escaped";
import { passwordlessScript } from "../page/passwordlessScript";
import { picture } from "../pictures/picture";

const svg = (content: string) => new File("image/svg+xml", content, { "cache-control": "max-age=3600" });

/** What a guest sees who leaves the app: which page it would be. */
const page = ({ params }: Call) =>
  new File(
    "text/html; charset=utf-8",
    `<!doctype html><html lang="en"><meta name="viewport" content="width=device-width"><title>Outside the app</title><body style="font:18px/1.5 Georgia,serif;color:#17364d;background:#f4efe6;margin:0;display:grid;place-content:center;min-height:100vh;text-align:center"><h1>You have left the app</h1><p>Here would be <strong>${escaped(params["*"] ?? "")}</strong></p><p><a href="/" style="color:#14556d">Back on board</a></p></body></html>`,
  );

/** Everything that belongs to others: the brand's web site, map tiles, the marketing service. */
export const outside: Service = {
  area: "outside",
  open: {
    "GET /brand/pictures/:name": ({ params }) => {
      const found = picture(params.name?.replace(".svg", "") ?? "");
      if (!found) throw notFound("Picture");
      return svg(found);
    },
    "GET /passwordless.js": () => new File("text/javascript; charset=utf-8", passwordlessScript),
    // The app's own map does as the picture from above.
    "GET /tiles/satellite/:zoom/:x/:y": async ({ params }) => {
      const tile = await mapTile(params);
      if (!tile) throw notFound("Tile");
      return new File("image/png", tile, { "cache-control": "max-age=3600" });
    },
    "GET /*": page,
    "POST /marketing/api/*": () => undefined,
  },
};
