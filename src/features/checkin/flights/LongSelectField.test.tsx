import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { Field } from "#forms/Field";
import { AppForm } from "#ui/forms/AppForm";
import { renderScreen } from "#ui/renderScreen";
import { LongSelectField } from "./LongSelectField";

test("shows the code of a stored airport that isn't in the list", () => {
  renderScreen(
    <AppForm form="F" initialValues={{ airport: "XNN" }}>
      <Field component={LongSelectField} name="airport" options={[{ label: "SEATTLE (SEA)", value: "SEA" }]} />
    </AppForm>,
  );
  expect(screen.getByRole<HTMLSelectElement>("combobox").selectedOptions[0]?.text).toBe("XNN");
});
