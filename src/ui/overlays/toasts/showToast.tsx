import type { ToastOptions } from "#state/actions/toasts";
import { ToastBody } from "./ToastBody";
import { toastList } from "./toastList";

/** Shows a toast in the style of the daily planner, with an Undo button if requested. Returns the toast's id. */
export function showToast(message: string, options: ToastOptions) {
  const { variant, color = "info", isExcludedrouteMatch, autoClose = 5000, subject, ...body } = options;
  const hasVariantStyles = variant === "filled" || variant === "standard";
  const variantClass = hasVariantStyles
    ? `toast_${variant}_${color}`
    : `outlined${color[0]?.toUpperCase()}${color.slice(1)}`;
  const textClass = `toast_text_${color}`;
  return toastList.add({
    content: (
      <ToastBody
        {...body}
        message={message}
        textColor={variant === "filled" ? textClass : undefined}
        undoTextColor={hasVariantStyles ? textClass : undefined}
      />
    ),
    className: `toast_common toast_margin-${isExcludedrouteMatch ? "none" : "bottom"} toast_${color} ${variantClass}`,
    progressClassName: `toast_progress_${color}`,
    autoClose,
    subject,
    canBeClosed: false,
  });
}
