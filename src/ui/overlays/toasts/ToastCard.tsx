import { keyframes } from "@emotion/react";
import styled from "@emotion/styled";
import { useEffect, useState } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { CloseButton } from "../CloseButton";
import { type ShownToast, toastList } from "./toastList";

/** Single toast. Its timer pauses while the toast is touched, hovered or focused. */
export function ToastCard({ id, content, className, progressClassName, autoClose, canBeClosed }: ShownToast) {
  const [isPaused, setIsPaused] = useState(false);
  useEffect(() => {
    if (isPaused) return;
    const timer = setTimeout(() => toastList.close(id), autoClose);
    return () => clearTimeout(timer);
  }, [id, autoClose, isPaused]);

  const close = () => toastList.close(id);
  const pauseTimer = () => setIsPaused(true);
  const resumeTimer = () => setIsPaused(false);
  return (
    <Card
      className={className}
      onClick={canBeClosed ? close : undefined}
      onPointerEnter={pauseTimer}
      onPointerLeave={resumeTimer}
      onFocus={pauseTimer}
      onBlur={resumeTimer}
    >
      {content}
      {canBeClosed && <CornerCloseButton label="Close" onClick={close} />}
      {!isPaused && <Bar className={progressClassName} style={{ animationDuration: `${autoClose}ms` }} />}
    </Card>
  );
}

const slideUp = keyframes({ from: { opacity: 0, transform: "translateY(1rem)" } });

const shrink = keyframes({ to: { transform: "scaleX(0)" } });

const Card = styled.div({
  position: "relative",
  display: "flex",
  alignItems: "start",
  boxSizing: "border-box",
  width: "100%",
  maxWidth: "420px",
  minHeight: "60px",
  padding: "14px 16px",
  overflow: "hidden",
  borderRadius: "4px",
  background: brandTheme.white,
  boxShadow: "0 4px 16px rgba(51, 51, 51, 0.3)",
  pointerEvents: "auto",
  animation: `${slideUp} 0.25s ease-out`,
  "@media (prefers-reduced-motion: reduce)": { animation: "none" },
});

const Bar = styled.div({
  position: "absolute",
  right: 0,
  bottom: 0,
  left: 0,
  height: "4px",
  background: brandTheme.primary,
  transformOrigin: "left",
  animation: `${shrink} linear both`,
  "&.toast_error_progress": { background: brandTheme.errorColor },
  "@media (prefers-reduced-motion: reduce)": { display: "none" },
});

const CornerCloseButton = styled(CloseButton)({ position: "absolute", top: "8px", right: "8px" });
