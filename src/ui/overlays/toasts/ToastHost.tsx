import styled from "@emotion/styled";
import { useSyncExternalStore } from "react";
import { createPortal } from "react-dom";
import { brandTheme } from "#brand/theme/brandTheme";
import { LAYERS } from "../../styles/layers";
import { safeAreaInsets } from "../../styles/safeAreaInsets";
import { ToastCard } from "./ToastCard";
import { toastList } from "./toastList";

/**
 * List of all toasts. It is outside the app's root element so that toasts can be read and tapped while a dialog is
 * open.
 */
export function ToastHost() {
  const toasts = useSyncExternalStore(toastList.subscribe, toastList.get);
  return createPortal(
    // Many screen readers only announce changes inside an existing element, so always render it, even without toasts.
    <div aria-live="polite">
      {toasts.length > 0 && (
        <Stack aria-label="Notifications">
          {toasts.map((toast) => (
            <ToastCard key={toast.id} {...toast} />
          ))}
        </Stack>
      )}
    </div>,
    document.body,
  );
}

const { systemColors, errorColor, gray, black, white } = brandTheme;

/** Background colors for the `filled` and `standard` variants, and colors for the message and the progress bar. */
const toastColors = {
  success: {
    filled: systemColors.lightGreen,
    standard: white,
    text: systemColors.green,
    bar: systemColors.green,
  },
  error: { filled: systemColors.lightRed, standard: systemColors.lightRed, text: errorColor, bar: errorColor },
  info: { filled: white, standard: white, text: systemColors.darkGray, bar: gray },
  warning: {
    filled: systemColors.lightWarning,
    standard: white,
    text: systemColors.warning,
    bar: systemColors.warning,
  },
};

/** Styles for the class names that `showToast` sets. The toasts of `toast` have other class names. */
const toastColorStyles = Object.entries(toastColors).map(([kind, { filled, standard, text, bar }]) => ({
  [`.toast_filled_${kind}`]: { background: filled, color: white },
  [`.toast_standard_${kind}`]: { background: standard, color: black },
  // `Text` triples its class to set the color, so triple the class here, too.
  [`.toast_text_${kind}.toast_text_${kind}.toast_text_${kind}`]: { color: text },
  [`.toast_progress_${kind}`]: { background: bar },
}));

const Stack = styled.section(
  {
    position: "fixed",
    zIndex: LAYERS.toast,
    right: 0,
    bottom: `calc(1rem + ${safeAreaInsets.bottom})`,
    left: 0,
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    gap: "0.5rem",
    padding: "0 1rem",
    pointerEvents: "none",
    // Don't cover the footer, or a bar that the page has placed above it.
    "& > :last-child:not(.toast_margin-none)": {
      marginBottom: `calc(${brandTheme.footer.height} + var(--above-footer, 0px))`,
    },
    // Move toasts to the top while a bottom drawer is open so that they don't cover it.
    "body:has(> [data-anchor=bottom]:not([data-closed])) &": {
      top: `calc(1rem + ${safeAreaInsets.top})`,
      bottom: "auto",
      "& > :last-child": { marginBottom: 0 },
    },
    ".toast_body": { display: "flex", alignItems: "center", alignSelf: "center", flex: 1, gap: "1rem" },
    ".message": { flex: 1 },
  },
  ...toastColorStyles,
);
