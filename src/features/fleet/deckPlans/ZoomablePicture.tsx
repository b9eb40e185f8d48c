import "leaflet/dist/leaflet.css";
import styled from "@emotion/styled";
import L from "leaflet";
import { type ReactNode, useEffect, useRef, useState } from "react";
import { systemColors } from "#brand/theme/systemColors";
import { reducedMotionQuery } from "#ui/styles/reducedMotionQuery";
import { removeMap } from "../map/removeMap";

interface Props {
  src: string;
  alt: string;
  label?: string;
  /** Stands there when the picture can't be fetched. */
  fallback: ReactNode;
}

/** Zoom levels double the size: up to four times. */
const EXTRA_ZOOM_LEVELS = 2;

const isTouchDevice = () => "ontouchstart" in window || navigator.maxTouchPoints > 0;

const RETRY_MS = 5000;

/** Nothing until it has come, or didn't. Then it is asked for again until it does. */
function useImageWithRetry(src: string) {
  const [loaded, setLoaded] = useState<{ src: string; picture?: HTMLImageElement }>();
  useEffect(() => {
    let retryTimer: ReturnType<typeof setTimeout>;
    const picture = new Image();
    picture.onload = () => setLoaded({ src, picture });
    picture.onerror = () => {
      setLoaded({ src });
      retryTimer = setTimeout(() => {
        picture.src = src;
      }, RETRY_MS);
    };
    picture.src = src;
    return () => {
      clearTimeout(retryTimer);
      picture.onload = null;
      picture.onerror = null;
    };
  }, [src]);
  return loaded?.src === src ? loaded : undefined;
}

/** A picture to be looked at closely: with two fingers, the wheel, or the keys plus, minus and the arrows. */
export function ZoomablePicture({ src, alt, label, fallback }: Props) {
  const boxRef = useRef<HTMLDivElement>(null);
  const loaded = useImageWithRetry(src);
  const picture = loaded?.picture;
  useEffect(() => {
    const element = boxRef.current;
    if (!element || !picture) return;
    const isAnimated = !window.matchMedia(reducedMotionQuery).matches;
    const view = L.map(element, {
      crs: L.CRS.Simple,
      zoomControl: !isTouchDevice(),
      attributionControl: false,
      zoomSnap: 0,
      zoomDelta: 0.5,
      maxBoundsViscosity: 1,
      zoomAnimation: isAnimated,
      fadeAnimation: false,
    });
    // The library focuses it at a tap, and the page would jump to its top.
    element.focus = () => HTMLElement.prototype.focus.call(element, { preventScroll: true });
    const bounds = L.latLngBounds([0, 0], [picture.naturalHeight, picture.naturalWidth]);
    const isFullyVisible = () => view.getZoom() <= view.getMinZoom() + 0.01;
    /** While the whole picture shows, fingers and wheel move the page. */
    const updateDragging = () => {
      if (isFullyVisible()) view.dragging.disable();
      else view.dragging.enable();
      element.toggleAttribute("data-keeps-touch", !isFullyVisible());
    };
    const letWheelScrollPage = (event: WheelEvent) => {
      if (isFullyVisible() && event.deltaY > 0) event.stopPropagation();
    };
    const fitToBox = () => {
      view.invalidateSize({ animate: false, pan: false });
      // The former limits must not hold the new ones back.
      const whole = view.setMinZoom(-20).setMaxZoom(20).getBoundsZoom(bounds);
      view.setMinZoom(whole).setMaxZoom(whole + EXTRA_ZOOM_LEVELS);
      view.setView(bounds.getCenter(), whole, { animate: false });
      updateDragging();
    };

    view.setMaxBounds(bounds);
    fitToBox();
    L.imageOverlay(picture.src, bounds, { alt }).addTo(view);
    view.on("zoomend", updateDragging);
    // A phone's browser folds its bars away while the guest reads on.
    const observer = new ResizeObserver(() => (isFullyVisible() ? fitToBox() : view.invalidateSize()));
    observer.observe(element);
    element.addEventListener("wheel", letWheelScrollPage, { capture: true, passive: true });
    return () => {
      observer.disconnect();
      element.removeEventListener("wheel", letWheelScrollPage, { capture: true });
      removeMap(view);
    };
  }, [picture, alt]);
  if (loaded && !picture) return fallback;
  return <Box ref={boxRef} role="application" aria-label={label} />;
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
