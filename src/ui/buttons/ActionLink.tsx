import type { AnchorHTMLAttributes, KeyboardEvent, MouseEvent, Ref } from "react";

type ActionEvent = MouseEvent<HTMLAnchorElement> | KeyboardEvent<HTMLAnchorElement>;

interface Props extends AnchorHTMLAttributes<HTMLAnchorElement> {
  /** If there is no callback, the link opens its `href`. */
  callback?: (event: ActionEvent) => void;
  ref?: Ref<HTMLAnchorElement>;
}

/** Link that acts like a button: clicking it or pressing Enter or Space calls `callback`. */
export function ActionLink({ callback, children, ...attributes }: Props) {
  const handleAction = (event: ActionEvent) => {
    if (!callback) return;
    event.preventDefault();
    const isActivation = !("key" in event) || event.key === "Enter" || event.key === " ";
    if (isActivation) callback(event);
  };
  return (
    // `onKeyPress` isn't called for Tab, so the `preventDefault` above doesn't block it.
    // biome-ignore lint/a11y/useValidAnchor: with a callback, the link runs an action
    <a role="link" tabIndex={0} onClick={handleAction} onKeyPress={handleAction} {...attributes}>
      {children}
    </a>
  );
}
