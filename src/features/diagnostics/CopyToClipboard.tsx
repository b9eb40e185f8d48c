import type { ComponentPropsWithoutRef, ComponentType, ReactNode } from "react";
import { copyText as writeText } from "#native/clipboard";
import { getClickableProps } from "#ui/buttons/getClickableProps";

/** A text that takes its time to make is made when it is copied. */
type TextToCopy = string | (() => string);

interface DataToCopy {
  /** A MIME type. */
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
  /** Told whether it worked. */
  onCopy?: (result: unknown) => void;
  /** What is pressed, unless it is the children. */
  component?: ComponentType<CopyControls>;
  render?: (controls: CopyControls) => ReactNode;
}

const toClipboardEntry = ({ type, value }: DataToCopy) => [type, new Blob([value], { type })] as const;

/** Copies a text, or data of any kind, when it is pressed. */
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
  // biome-ignore lint/a11y/useSemanticElements: it may hold what a button mustn't
  // biome-ignore lint/a11y/useFocusableInteractive: `getClickableProps` makes it so
  return <div role="button" {...getClickableProps(copyTextOrData)} {...rest} />;
}

export const CopyToClipboardButton = ({ copyText, text = "" }: CopyControls) => (
  <button type="button" onClick={() => copyText(text)}>
    Copy to Clipboard
  </button>
);

/** For `onCopy`. */
export const alertOnCopy = (message: string) => (result: unknown) =>
  window.alert(result === false ? "Failed to copy" : message);
