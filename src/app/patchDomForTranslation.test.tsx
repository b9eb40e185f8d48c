import { render } from "@testing-library/react";
import { beforeAll, expect, test } from "vitest";
import { patchDomForTranslation } from "./patchDomForTranslation";

beforeAll(patchDomForTranslation);

const Seats = ({ count, isLast = false }: { count: number; isLast?: boolean }) => (
  <p>
    {count} left{isLast && ", hurry"}
    {isLast && <b>!</b>}
  </p>
);

const inGerman = (texts: readonly Node[]) =>
  texts
    .map(({ nodeValue }) => nodeValue)
    .join("")
    .replace("left", "übrig");

function fontFor(...texts: Node[]) {
  const font = document.createElement("font");
  font.innerHTML = `<font>${inGerman(texts)}</font>`;
  return font;
}

test.each<[string, (element: Element, texts: ChildNode[]) => void]>([
  [
    "one text node at a time",
    (_, texts) => {
      for (const text of texts) text.replaceWith(fontFor(text));
    },
  ],
  [
    "one text node at a time, with the page's own DOM functions",
    (element, texts) => {
      for (const text of texts) {
        element.insertBefore(fontFor(text), text);
        element.removeChild(text);
      }
    },
  ],
  [
    "as one sentence",
    (_, texts) => {
      texts[0]?.before(fontFor(...texts));
      for (const text of texts) text.remove();
    },
  ],
  [
    "into a new text node",
    (element, texts) => {
      for (const text of texts) text.remove();
      element.prepend(inGerman(texts));
    },
  ],
])("updates a page that the browser has translated %s", async (_, translate) => {
  const { container, rerender } = render(<Seats count={2} />);
  const line = container.querySelector("p") as Element;
  const translateLine = async () => {
    translate(
      line,
      [...line.childNodes].filter(({ nodeName }) => nodeName === "#text"),
    );
    // Let the mutation observer run.
    await Promise.resolve();
  };
  await translateLine();
  expect(line.textContent).toBe("2 übrig");
  rerender(<Seats count={1} isLast />);
  expect(line.textContent).toBe("1 left, hurry!");
  await translateLine();
  rerender(<Seats count={3} />);
  expect(line.textContent).toBe("3 left");
  await translateLine();
  expect(line.textContent).toBe("3 übrig");
});

test("updates text even if the browser translated it in the same tick", () => {
  const { container, rerender } = render(<Seats count={2} />);
  const text = container.querySelector("p")?.firstChild as ChildNode;
  text.replaceWith(fontFor(text));
  rerender(<Seats count={1} />);
  expect(container.textContent).toBe("1 left");
});

test("doesn't mistake a `font` element in sanitised HTML for a translation", async () => {
  const { container, rerender } = render(<Seats count={2} isLast />);
  const { body } = document.implementation.createHTMLDocument();
  body.insertBefore(document.createElement("font"), null);
  rerender(<Seats count={1} />);
  await Promise.resolve();
  rerender(<Seats count={3} isLast />);
  expect(container.textContent).toBe("3 left, hurry!");
});
