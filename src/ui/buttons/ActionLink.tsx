import type { AnchorHTMLAttributes, KeyboardEvent, MouseEvent, Ref } from "react";

type ActionEvent = MouseEvent<HTMLAnchorElement> | KeyboardEvent<HTMLAnchorElement>;

interface Props extends AnchorHTMLAttributes<HTMLAnchorElement> {
  /** Without it the link leads to its `href`. */
  callback?: (event: ActionEvent) => void;
  ref?: Ref<HTMLAnchorElement>;
}

/** A link that acts like a button: a click, Enter and Space call `callback`. */
export function ActionLink({ callback, children, ...attributes }: Props) {
  const handleAction = (event: ActionEvent) => {
    if (!callback) return;
    event.preventDefault();
    const isActivation = !("key" in event) || event.key === "Enter" || event.key === " ";
    if (isActivation) callback(event);
  };
  return (
    // The event named "key press" doesn't come for Tab, which must not be swallowed.
    // biome-ignore lint/a11y/useValidAnchor: with a callback it is a link to an action
    <a role="link" tabIndex={0} onClick={handleAction} onKeyPress={handleAction} {...attributes}>
      {children}
    </a>
  );
}
