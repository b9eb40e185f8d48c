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
  /** Shown if the picture can't be loaded. */
  fallback: ReactNode;
}

/** Each zoom level doubles the size, so two levels enlarge the picture up to four times. */
const EXTRA_ZOOM_LEVELS = 2;
/** Zoom levels can be fractional, so allow for rounding errors. */
const ZOOM_TOLERANCE = 0.01;

const isTouchDevice = () => "ontouchstart" in window || navigator.maxTouchPoints > 0;

const RETRY_MS = 5000;

/**
 * Loads a picture, and retries every five seconds after a failure. Returns undefined during the first attempt, and an
 * object without `picture` after a failure.
 */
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

/** Picture that the guest can zoom and move with two fingers, the mouse wheel, or the plus, minus and arrow keys. */
export function ZoomablePicture({ src, alt, label, fallback }: Props) {
  const boxRef = useRef<HTMLDivElement>(null);
  const loaded = useImageWithRetry(src);
  const picture = loaded?.picture;
  useEffect(() => {
    const element = boxRef.current;
    if (!element || !picture) return;
    return showZoomablePicture(element, picture, alt);
  }, [picture, alt]);
  if (loaded && !picture) return fallback;
  return <Box ref={boxRef} role="application" aria-label={label} />;
}

/** Shows the picture in a Leaflet map that fills the element. Returns a function that removes the map. */
function showZoomablePicture(element: HTMLElement, picture: HTMLImageElement, alt: string) {
  const isAnimated = !window.matchMedia(reducedMotionQuery).matches;
  const map = L.map(element, {
    crs: L.CRS.Simple,
    zoomControl: !isTouchDevice(),
    attributionControl: false,
    zoomSnap: 0,
    zoomDelta: 0.5,
    maxBoundsViscosity: 1,
    zoomAnimation: isAnimated,
    fadeAnimation: false,
  });
  // Leaflet focuses the element on each tap. Without `preventScroll`, the page would jump to the top of the element.
  element.focus = () => HTMLElement.prototype.focus.call(element, { preventScroll: true });
  const bounds = L.latLngBounds([0, 0], [picture.naturalHeight, picture.naturalWidth]);
  const isFullyVisible = () => map.getZoom() <= map.getMinZoom() + ZOOM_TOLERANCE;
  // While the whole picture is visible, gestures and the mouse wheel scroll the page instead of the picture.
  const updateDragging = () => {
    if (isFullyVisible()) map.dragging.disable();
    else map.dragging.enable();
    element.toggleAttribute("data-keeps-touch", !isFullyVisible());
  };
  const letWheelScrollPage = (event: WheelEvent) => {
    if (isFullyVisible() && event.deltaY > 0) event.stopPropagation();
  };
  /** Adapts the zoom limits to the element's size. Also shows the whole picture, unless the guest has zoomed in. */
  const fitToBox = ({ isZoomedIn = false } = {}) => {
    map.invalidateSize({ animate: false, pan: isZoomedIn });
    // Remove the previous zoom limits first, because they would affect the calculation of the new ones.
    const fullViewZoom = map.setMinZoom(-20).setMaxZoom(20).getBoundsZoom(bounds);
    map.setMinZoom(fullViewZoom).setMaxZoom(fullViewZoom + EXTRA_ZOOM_LEVELS);
    if (!isZoomedIn) map.setView(bounds.getCenter(), fullViewZoom, { animate: false });
    updateDragging();
  };

  map.setMaxBounds(bounds);
  fitToBox();
  L.imageOverlay(picture.src, bounds, { alt }).addTo(map);
  map.on("zoomend", updateDragging);
  // The size changes when the guest turns the phone, or when its browser hides the toolbars during scrolling.
  const observer = new ResizeObserver(() => fitToBox({ isZoomedIn: !isFullyVisible() }));
  observer.observe(element);
  element.addEventListener("wheel", letWheelScrollPage, { capture: true, passive: true });
  return () => {
    observer.disconnect();
    element.removeEventListener("wheel", letWheelScrollPage, { capture: true });
    removeMap(map);
  };
}

const Box = styled.div({
  position: "relative",
  // Keep Leaflet's buttons below the app's menus.
  zIndex: 1,
  width: "100%",
  height: "clamp(20rem, calc(100dvh - 9rem), 60rem)",
  "&.leaflet-container": { background: "none", font: "inherit" },
  "&:focus-visible": { outline: `3px solid ${systemColors.focusBlue}` },
});
