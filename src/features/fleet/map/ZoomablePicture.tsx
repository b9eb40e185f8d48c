import "leaflet/dist/leaflet.css";
import styled from "@emotion/styled";
import L from "leaflet";
import { type ReactNode, useEffect, useRef, useState } from "react";
import { systemColors } from "#brand/theme/systemColors";
import { noMotionQuery } from "#ui/media/noMotionQuery";

interface Props {
  src: string;
  alt: string;
  label?: string;
  /** Stands there when the picture can't be fetched. */
  fallback: ReactNode;
}

/** Zoom levels double the size: up to four times. */
const LEVELS = 2;

const hasTouch = () => "ontouchstart" in window || navigator.maxTouchPoints > 0;

/** A picture to be looked at closely: with two fingers, the wheel, or the keys plus, minus and the arrows. */
export function ZoomablePicture({ src, alt, label, fallback }: Props) {
  const [missing, setMissing] = useState<string>();
  const box = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const element = box.current;
    if (!element) return;
    const moves = !window.matchMedia(noMotionQuery).matches;
    const view = L.map(element, {
      crs: L.CRS.Simple,
      zoomControl: !hasTouch(),
      attributionControl: false,
      zoomSnap: 0,
      zoomDelta: 0.5,
      maxBoundsViscosity: 1,
      zoomAnimation: moves,
      fadeAnimation: false,
    });
    /** While the whole picture shows, fingers and wheel move the page. */
    const isWhole = () => view.getZoom() <= view.getMinZoom() + 0.01;
    const letPageMove = () => {
      if (isWhole()) view.dragging.disable();
      else view.dragging.enable();
      element.toggleAttribute("data-keeps-touch", !isWhole());
    };
    const passWheel = (event: WheelEvent) => {
      if (isWhole() && event.deltaY > 0) event.stopPropagation();
    };

    const picture = new Image();
    let observer: ResizeObserver | undefined;
    picture.onload = () => {
      const bounds = L.latLngBounds([0, 0], [picture.naturalHeight, picture.naturalWidth]);
      const showWhole = () => {
        view.invalidateSize({ animate: false, pan: false });
        // The former limits must not hold the new ones back.
        const whole = view.setMinZoom(-20).setMaxZoom(20).getBoundsZoom(bounds);
        view.setMinZoom(whole).setMaxZoom(whole + LEVELS);
        view.setView(bounds.getCenter(), whole, { animate: false });
        letPageMove();
      };
      view.setMaxBounds(bounds);
      showWhole();
      L.imageOverlay(src, bounds, { alt }).addTo(view);
      view.on("zoomend", letPageMove);
      observer = new ResizeObserver(showWhole);
      observer.observe(element);
    };
    picture.onerror = () => setMissing(src);
    picture.src = src;
    element.addEventListener("wheel", passWheel, { capture: true, passive: true });
    return () => {
      picture.onload = null;
      picture.onerror = null;
      // The next visit tries again.
      setMissing(undefined);
      observer?.disconnect();
      element.removeEventListener("wheel", passWheel, { capture: true });
      view.remove();
    };
  }, [src, alt]);
  if (missing === src) return fallback;
  return <Box ref={box} role="application" aria-label={label} />;
}

const Box = styled.div({
  position: "relative",
  // The app's menus lie over its buttons.
  zIndex: 1,
  width: "100%",
  height: "clamp(20rem, calc(100dvh - 9rem), 60rem)",
  "&.leaflet-container": { background: "none", font: "inherit" },
  "&:focus-visible": { outline: `3px solid ${systemColors.focusBlue}` },
});
