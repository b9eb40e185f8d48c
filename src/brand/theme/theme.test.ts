import { css } from "@emotion/react";
import { expect, test } from "vitest";
import { brandTheme } from "./brandTheme";
import { byBrand } from "./byBrand";
import { lighten, reduceAlpha } from "./colors";
import { blueGradient } from "./lkqPalette";

test("leaves out a CSS declaration if the brand defines no value for it", () => {
  const { styles } = css({ color: byBrand({ VRX: "red" }), width: byBrand({ QMR: "1px", LKQ: "2px" }) });
  expect(styles).toBe("width:1px;");
});

test.each([
  [0.2, "#003A59", "#007cbf"],
  [0.2, "#022658", "#0451bc"],
  [0.5, "#112251", "#7d98e4"],
  [0.5, "#686F79", "#eff0f1"],
  [0.2, "#FFF", "#ffffff"],
  [0.2, "#000000", "#333333"],
])("lightening a colour by %s turns %s into %s", (amount, color, lighter) => {
  expect(lighten(amount, color)).toBe(lighter);
});

test("creates transparent colors and gradients", () => {
  expect(reduceAlpha(0.85, "#000")).toBe("rgba(0, 0, 0, 0.15)");
  expect(brandTheme.backgroundOverlay).toBe("linear-gradient(0deg, rgba(0, 58, 89, 0.75), rgba(0, 58, 89, 0.25))");
  expect(blueGradient()).toEqual({
    backgroundColor: "#112251",
    backgroundImage: "linear-gradient(to bottom, #112251 0%, #224191 100%)",
  });
});
