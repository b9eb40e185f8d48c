import { readdirSync, rmSync } from "node:fs";
import { join } from "node:path";
import type { HtmlTagDescriptor, Plugin } from "vite";

/** The pictures of the landing page. */
const FIRST_PICTURES = ["background", "logoWhite"];

/** The ground on which the page waits for the app's script. */
const FIRST_COLOR: Record<string, string> = { QMR: "#003A59", VRX: "#022658", LKQ: "#112251" };

const link = (attrs: HtmlTagDescriptor["attrs"]): HtmlTagDescriptor => ({ tag: "link", attrs, injectTo: "head" });

/**
 * Puts the built brand's manifest, icons, fonts and first pictures into the page's head, and leaves the other brands'
 * manifests out of the build.
 */
export const brandHead = (fleetCode: string): Plugin => ({
  name: "brand-head",
  transformIndexHtml: {
    order: "pre",
    handler: () => [
      link({ rel: "manifest", href: `/manifests/${fleetCode}/manifest.json` }),
      link({ rel: "icon", type: "image/svg+xml", href: `/manifests/${fleetCode}/icon.svg` }),
      link({ rel: "apple-touch-icon", href: `/manifests/${fleetCode}/icon-180.png` }),
      ...FIRST_PICTURES.map((name) =>
        link({ rel: "preload", as: "image", href: `/src/brand/images/${fleetCode}/${name}.svg?no-inline` }),
      ),
      { tag: "style", children: `#starting { background: ${FIRST_COLOR[fleetCode]} }`, injectTo: "head" },
      link({ rel: "stylesheet", href: `/src/brand/fonts/${fleetCode}.css` }),
    ],
  },
  writeBundle({ dir = "dist" }) {
    const manifests = join(dir, "manifests");
    for (const brand of readdirSync(manifests)) {
      if (brand !== fleetCode) rmSync(join(manifests, brand), { recursive: true });
    }
  },
});
