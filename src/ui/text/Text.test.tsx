import { render } from "@testing-library/react";
import type { ReactElement } from "react";
import { expect, it } from "vitest";
import { brandTheme } from "#brand/theme/brandTheme";
import { Body1, H1, Label, Link, LinkBody1 } from "./Typography";

const Anchor = ({ to, ...attributes }: { to: string }) => <a href={to} {...attributes} />;

it.each<[ReactElement, string, Partial<CSSStyleDeclaration>]>([
  [<Body1 key="1">A</Body1>, "P", { fontSize: "1rem" }],
  [<Body1 key="2" variant="h2" />, "H2", { lineHeight: "110%" }],
  [<Body1 key="3" bold fontWeight="600" />, "P", { fontWeight: "700" }],
  [<H1 key="4" component="p" margin="0" />, "P", { margin: "0px" }],
  [<H1 key="5" />, "H1", { margin: "0.6rem 0px" }],
  [<Label key="6" component="span" />, "SPAN", { display: "inline" }],
  [<Label key="7" as="span" />, "SPAN", { display: "inline-block" }],
  [<Link key="8" component={Anchor} to="/spa" />, "A", { textDecoration: "none" }],
  [<Body1 key="9" color={"blue" as "link"} />, "P", { color: brandTheme.textColorBody }],
])("text component %# renders the correct element and styles", (text, element, look) => {
  const { container } = render(text);
  const renderedElement = container.firstElementChild as HTMLElement;
  const style = getComputedStyle(renderedElement);
  const shown = Object.fromEntries(Object.keys(look).map((name) => [name, style[name as "color"]]));
  const expectedStyle = document.createElement("i").style;
  Object.assign(expectedStyle, look);
  const expected = Object.fromEntries(Object.keys(look).map((name) => [name, expectedStyle[name as "color"]]));
  expect([renderedElement.tagName, shown]).toEqual([element, expected]);
  expect(renderedElement.getAttributeNames().filter((name) => !["class", "role", "href"].includes(name))).toEqual([]);
});

it("lets callers override the role of `Link`, but not of `LinkBody1`", () => {
  const { container } = render([<Link key="a" role="button" />, <LinkBody1 key="b" role="button" />]);
  expect([...container.children].map(({ role }) => role)).toEqual(["button", "link"]);
});
