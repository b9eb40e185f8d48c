import { readdirSync, rmSync } from "node:fs";
import { join } from "node:path";
import type { HtmlTagDescriptor, Plugin } from "vite";
import { importForBrand } from "./importForBrand.ts";

const createLinkTag = (attrs: HtmlTagDescriptor["attrs"]): HtmlTagDescriptor => ({
  tag: "link",
  attrs,
  injectTo: "head",
});

/**
 * Adds the brand's manifest, icons, fonts, background color and landing page to `index.html`. Removes the other
 * brands' manifests from the build.
 */
export const addBrandHead = (fleetCode: string): Plugin => ({
  name: "add-brand-head",
  transformIndexHtml: {
    order: "pre",
    async handler(page) {
      type Theme = typeof import("../../src/brand/theme/brandTheme.ts");
      const { brandTheme } = await importForBrand<Theme>("/src/brand/theme/brandTheme.ts", fleetCode);
      type Landing = typeof import("../../src/app/renderLandingMarkup.tsx");
      const { renderLandingMarkup } = await importForBrand<Landing>("/src/app/renderLandingMarkup.tsx", fleetCode);
      const picture = (name: string) => `/src/brand/images/${fleetCode}/${name}.svg?no-inline`;
      // Remove the preload link for the logo, because the tags below already contain one.
      const landing = renderLandingMarkup().replace(/^<link[^>]*>/, "");
      return {
        html: page.replace("%LANDING%", () => landing),
        tags: [
          createLinkTag({ rel: "manifest", href: `/manifests/${fleetCode}/manifest.json` }),
          createLinkTag({ rel: "icon", type: "image/svg+xml", href: `/manifests/${fleetCode}/icon.svg` }),
          createLinkTag({ rel: "apple-touch-icon", href: `/manifests/${fleetCode}/icon-180.png` }),
          ...["background", "logoWhite"].map((name) =>
            createLinkTag({ rel: "preload", as: "image", href: picture(name) }),
          ),
          {
            tag: "style",
            children: `#starting { --ground: ${brandTheme.background}; }`,
            injectTo: "head",
          },
          createLinkTag({ rel: "stylesheet", href: `/src/brand/fonts/${fleetCode}.css` }),
        ],
      };
    },
  },
  writeBundle({ dir = "dist" }) {
    const manifestsFolder = join(dir, "manifests");
    for (const brand of readdirSync(manifestsFolder)) {
      if (brand !== fleetCode) rmSync(join(manifestsFolder, brand), { recursive: true });
    }
  },
});
