import { render } from "@testing-library/react";
import { expect, it } from "vitest";
import { Cruise101RichText } from "./Cruise101RichText";

it("keeps line breaks and list items, so that their words don't run together", () => {
  const html = "<ul><li>Passport</li><li><i>Visa</i></li></ul>Bring both.<br>See you!<script>alert(1)</script>";
  const { container } = render(<Cruise101RichText content={html} />);
  const withoutAttributes = container.firstElementChild?.innerHTML.replace(/ class="[^"]*"/g, "");
  expect(withoutAttributes).toBe("<div>Passport</div><div>Visa</div>Bring both.<br>See you!");
});
