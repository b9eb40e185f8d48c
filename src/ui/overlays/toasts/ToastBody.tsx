import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import type { ToastOptions } from "#state/actions/toasts";
import { Button } from "../../buttons/Button";
import { Body2 } from "../../text/Typography";
import { toastList } from "./toastList";

interface ToastBodyProps extends Pick<ToastOptions, "showUndo" | "onUndo" | "undoData"> {
  message: string;
  /** Class name that sets the color. */
  textColor?: string;
  undoTextColor?: string;
}

export function ToastBody({ message, showUndo, onUndo, undoData, textColor = "", undoTextColor }: ToastBodyProps) {
  const undo = () => {
    if (undoData) onUndo?.(undoData);
    else onUndo?.();
    toastList.closeAll();
  };
  return (
    <div className="toast_body">
      <Body2 component="div" color="inherit" className={`message ${textColor}`} role="status" aria-live="assertive">
        {message}
      </Body2>
      {showUndo && (
        <Button kind="text" type="button" className={undoTextColor} onClick={undo}>
          <FormattedMessage {...appMessages.undo} />
        </Button>
      )}
    </div>
  );
}
