import type { ComponentPropsWithoutRef, ComponentType, ReactNode } from "react";
import { copyText as writeText } from "#native/clipboard";
import { getClickableProps } from "#ui/buttons/getClickableProps";

/** Text to copy, or a function that builds it when the user clicks. */
type TextToCopy = string | (() => string);

interface DataToCopy {
  /** MIME type, e.g. `text/html`. */
  type: string;
  value: string | Blob;
}

interface CopyControls {
  copyText: (text: TextToCopy) => Promise<void>;
  copyData: (data: DataToCopy | DataToCopy[]) => Promise<void>;
  text?: TextToCopy;
  data?: DataToCopy | DataToCopy[];
}

interface Props extends ComponentPropsWithoutRef<"div"> {
  text?: TextToCopy;
  data?: DataToCopy | DataToCopy[];
  /** Called after each attempt. `result` is `false` if copying failed. */
  onCopy?: (result: unknown) => void;
  /** Component that replaces the default clickable element, e.g. `CopyToClipboardButton`. */
  component?: ComponentType<CopyControls>;
  render?: (controls: CopyControls) => ReactNode;
}

const toClipboardEntry = ({ type, value }: DataToCopy) => [type, new Blob([value], { type })] as const;

/**
 * Element that copies text or other data to the clipboard when clicked. The app itself only copies text, with
 * `CopyToClipboardButton` as the `component`.
 */
export function CopyToClipboard({ text, data, onCopy, component: Component, render, ...rest }: Props) {
  const copy = async (write: () => Promise<unknown>) => {
    const result = await write().catch((error) => {
      console.warn("Failed to copy:", error);
      return false;
    });
    onCopy?.(result);
  };
  const controls: CopyControls = {
    copyText: (given) => copy(() => writeText(typeof given === "function" ? given() : given)),
    copyData: (given) =>
      copy(async () => {
        await navigator.clipboard.write([new ClipboardItem(Object.fromEntries([given].flat().map(toClipboardEntry)))]);
        return true;
      }),
    text,
    data,
  };
  if (render) return render(controls);
  if (Component) return <Component {...rest} {...controls} />;

  const copyTextOrData = () => {
    if (text !== undefined) return controls.copyText(text);
    if (data) return controls.copyData(data);
    throw new Error("Missing text or data and dataType prop.");
  };
  // biome-ignore lint/a11y/useSemanticElements: children may include elements that aren't allowed in a `<button>`
  // biome-ignore lint/a11y/useFocusableInteractive: `getClickableProps` sets the `tabIndex`
  return <div role="button" {...getClickableProps(copyTextOrData)} {...rest} />;
}

export const CopyToClipboardButton = ({ copyText, text = "" }: CopyControls) => (
  <button type="button" onClick={() => copyText(text)}>
    Copy to Clipboard
  </button>
);

/** Returns a callback for `onCopy` that shows the result in an alert. */
export const alertOnCopy = (message: string) => (result: unknown) =>
  window.alert(result === false ? "Failed to copy" : message);
