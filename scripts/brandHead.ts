import { readdirSync, rmSync } from "node:fs";
import { join } from "node:path";
import type { HtmlTagDescriptor, Plugin } from "vite";
import { importForBrand } from "./importForBrand.ts";

const link = (attrs: HtmlTagDescriptor["attrs"]): HtmlTagDescriptor => ({ tag: "link", attrs, injectTo: "head" });

/**
 * Puts the built brand's manifest, icons, fonts, first colours and pictures into the page, and leaves the other brands'
 * manifests out of the build.
 */
export const brandHead = (fleetCode: string): Plugin => ({
  name: "brand-head",
  transformIndexHtml: {
    order: "pre",
    async handler(page) {
      type Theme = typeof import("../src/brand/theme/brandTheme.ts");
      const { brandTheme } = await importForBrand<Theme>("/src/brand/theme/brandTheme.ts", fleetCode);
      type Landing = typeof import("../src/app/landingMarkup.tsx");
      const { landingMarkup } = await importForBrand<Landing>("/src/app/landingMarkup.tsx", fleetCode);
      const picture = (name: string) => `/src/brand/images/${fleetCode}/${name}.svg?no-inline`;
      // The logo is asked for below already.
      const landing = landingMarkup().replace(/^<link[^>]*>/, "");
      return {
        html: page.replace("%LANDING%", () => landing),
        tags: [
          link({ rel: "manifest", href: `/manifests/${fleetCode}/manifest.json` }),
          link({ rel: "icon", type: "image/svg+xml", href: `/manifests/${fleetCode}/icon.svg` }),
          link({ rel: "apple-touch-icon", href: `/manifests/${fleetCode}/icon-180.png` }),
          ...["background", "logoWhite"].map((name) => link({ rel: "preload", as: "image", href: picture(name) })),
          {
            tag: "style",
            children: `#starting { --ground: ${brandTheme.background}; }`,
            injectTo: "head",
          },
          link({ rel: "stylesheet", href: `/src/brand/fonts/${fleetCode}.css` }),
        ],
      };
    },
  },
  writeBundle({ dir = "dist" }) {
    const manifests = join(dir, "manifests");
    for (const brand of readdirSync(manifests)) {
      if (brand !== fleetCode) rmSync(join(manifests, brand), { recursive: true });
    }
  },
});
