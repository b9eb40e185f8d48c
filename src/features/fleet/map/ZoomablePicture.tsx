import "leaflet/dist/leaflet.css";
import styled from "@emotion/styled";
import L from "leaflet";
import { type ReactNode, useEffect, useRef, useState } from "react";
import { systemColors } from "#brand/theme/systemColors";
import { noMotionQuery } from "#ui/media/noMotionQuery";
import { removeMap } from "./removeMap";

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

const RETRY_MS = 5000;

/** Nothing until it has come, or didn't. Then it is asked for again until it does. */
function usePicture(src: string) {
  const [loaded, setLoaded] = useState<{ src: string; picture?: HTMLImageElement }>();
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const picture = new Image();
    picture.onload = () => setLoaded({ src, picture });
    picture.onerror = () => {
      setLoaded({ src });
      timer = setTimeout(() => {
        picture.src = src;
      }, RETRY_MS);
    };
    picture.src = src;
    return () => {
      clearTimeout(timer);
      picture.onload = null;
      picture.onerror = null;
    };
  }, [src]);
  return loaded?.src === src ? loaded : undefined;
}

/** A picture to be looked at closely: with two fingers, the wheel, or the keys plus, minus and the arrows. */
export function ZoomablePicture({ src, alt, label, fallback }: Props) {
  const box = useRef<HTMLDivElement>(null);
  const loaded = usePicture(src);
  const picture = loaded?.picture;
  useEffect(() => {
    const element = box.current;
    if (!element || !picture) return;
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
    // The library focuses it at a tap, and the page would jump to its top.
    element.focus = () => HTMLElement.prototype.focus.call(element, { preventScroll: true });
    const bounds = L.latLngBounds([0, 0], [picture.naturalHeight, picture.naturalWidth]);
    const isWhole = () => view.getZoom() <= view.getMinZoom() + 0.01;
    /** While the whole picture shows, fingers and wheel move the page. */
    const letPageMove = () => {
      if (isWhole()) view.dragging.disable();
      else view.dragging.enable();
      element.toggleAttribute("data-keeps-touch", !isWhole());
    };
    const passWheel = (event: WheelEvent) => {
      if (isWhole() && event.deltaY > 0) event.stopPropagation();
    };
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
    L.imageOverlay(picture.src, bounds, { alt }).addTo(view);
    view.on("zoomend", letPageMove);
    // A phone's browser folds its bars away while the guest reads on.
    const observer = new ResizeObserver(() => (isWhole() ? showWhole() : view.invalidateSize()));
    observer.observe(element);
    element.addEventListener("wheel", passWheel, { capture: true, passive: true });
    return () => {
      observer.disconnect();
      element.removeEventListener("wheel", passWheel, { capture: true });
      removeMap(view);
    };
  }, [picture, alt]);
  if (loaded && !picture) return fallback;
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
