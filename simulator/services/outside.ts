import { notFound } from "../frame/refusal";
import { type Call, File, type Service } from "../frame/Service";
import { escaped } from "../page/escaped";
import { passwordlessScript } from "../page/passwordlessScript";
import { picture } from "../pictures/picture";

const svg = (content: string) => new File("image/svg+xml", content, { "cache-control": "max-age=3600" });

/** Open water, the same everywhere: a tile fits every other. */
const TILE = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256" width="256" height="256"><path fill="#123f57" d="M0 0h256v256H0z"/><path fill="none" stroke="#1d5570" stroke-width="3" stroke-linecap="round" d="M20 50q16-12 32 0t32 0M150 120q16-12 32 0t32 0M60 200q16-12 32 0t32 0"/></svg>`;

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
    "GET /tiles/satellite/:z/:x/:y": () => svg(TILE),
    "GET /*": page,
    "POST /marketing/api/*": () => undefined,
  },
};
