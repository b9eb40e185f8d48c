import type { ComponentType, ReactNode } from "react";
import type { IntlShape } from "#brand/intl";
import type { MessageDescriptor } from "#brand/messages/types";
import { PERMISSION_LEVELS } from "#core/kinds";
import { Field, type FieldRenderProps } from "#forms/Field";
import type { SelectOption } from "#ui/fields/options/SelectOption";
import { SelectField } from "#ui/fields/SelectField";
import { TextField } from "#ui/fields/TextField";
import { FieldGrid } from "#ui/forms/FieldGrid";
import { LabelValue } from "#ui/text/LabelValue";
import { LabelValueList } from "#ui/text/LabelValueList";

const { VIEW, EDIT } = PERMISSION_LEVELS;
export const FIELD_VIEWS = { VIEW, EDIT, BOTH: VIEW | EDIT };

export interface ContactField {
  name: string;
  label: string;
  content: string;
  /** Shown instead of `content` while the guest isn't editing. */
  displayName?: ReactNode;
  /** Where the field appears: in the list (`VIEW`), in the form (`EDIT`) or in both. One of `FIELD_VIEWS`. */
  view: number;
  /** Options of a select field. Without them, the field is a text field. */
  options?: readonly SelectOption[];
  normalize?: (typed: unknown) => unknown;
  type?: string;
  autoComplete?: string;
}

/** Contact field before its label is formatted. `content` defaults to the form value with the same name. */
export type ContactRow = Omit<ContactField, "label" | "content"> & { label: MessageDescriptor; content?: string };

export const toContactFields = (
  rows: readonly ContactRow[],
  values: Record<string, string>,
  formatMessage: IntlShape["formatMessage"],
): ContactField[] =>
  rows.map(({ label, ...row }) => ({
    ...row,
    label: formatMessage(label),
    content: row.content ?? values[row.name] ?? "",
  }));

const canView = ({ view }: ContactField) => (view & VIEW) !== 0;
const canEdit = ({ view }: ContactField) => (view & EDIT) !== 0;

interface Props {
  edit: boolean;
  fields: readonly ContactField[];
}

/** Contact details as a list, or as input fields while the guest is editing. The list leaves out empty values. */
export function ContactInfoFields({ edit, fields }: Props) {
  if (edit) return <FieldGrid style={belowButtonStyle}>{fields.filter(canEdit).map(renderInput)}</FieldGrid>;
  return (
    <LabelValueList style={{ whiteSpace: "pre-line", overflowWrap: "break-word" }}>
      {fields.filter(canView).map(({ name, label, content, displayName }) => {
        const displayedValue = displayName ?? content;
        return displayedValue && <LabelValue key={name} bold label={label} value={displayedValue} />;
      })}
    </LabelValueList>
  );
}

/** Leaves room above the fields for `ContactEditButton`. */
const belowButtonStyle = { marginTop: "2rem" };

function renderInput({ name, options, content: _, displayName, view, ...attributes }: ContactField) {
  const component = (options ? SelectField : TextField) as ComponentType<FieldRenderProps & Record<string, unknown>>;
  return <Field key={name} name={name} id={name} component={component} labeled options={options} {...attributes} />;
}
