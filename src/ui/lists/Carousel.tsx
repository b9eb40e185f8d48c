import styled from "@emotion/styled";
import type { EmblaCarouselType } from "embla-carousel";
import { type HTMLAttributes, type ReactNode, useEffect, useRef } from "react";
import { lazyChunk } from "../loading/lazyChunk";
import { hideScrollbar } from "../styles/hideScrollbar";
import { reducedMotionQuery } from "../styles/reducedMotionQuery";

const carouselChunk = lazyChunk(() => import("embla-carousel"));

interface CarouselOptions {
  /** Index of the visible slide. Defaults to 0. */
  index?: number;
  /** Called with the new index when the guest swipes to another slide. */
  onChange?: (index: number) => void;
  /** Whether the first slide follows the last one. */
  loop?: boolean;
  align?: "start" | "center";
}

interface Props extends CarouselOptions, Omit<HTMLAttributes<HTMLElement>, "onChange"> {
  /** The slides. Each one sets its own width. */
  children: ReactNode;
}

/**
 * Whether the current slide has almost reached its position. Until then, the carousel ignores touches, because a tap
 * would bring back the previous slide.
 */
function isNearSelectedSlide(carousel: EmblaCarouselType) {
  const { scrollTarget, location, target, index } = carousel.internalEngine();
  return scrollTarget.byDistance(location.get() - target.get(), false).index === index.get();
}

/** Turns a scrollable row of slides into a carousel. Returns a ref for the row. */
function useCarousel({ index = 0, onChange, loop = false, align = "start" }: CarouselOptions) {
  const viewportRef = useRef<HTMLElement>(null);
  const carouselRef = useRef<EmblaCarouselType>(undefined);
  const latestProps = useRef({ index, onChange });
  latestProps.current = { index, onChange };

  useEffect(() => {
    let isMounted = true;
    const startCarousel = async () => {
      const { default: createCarousel } = await carouselChunk.fetch();
      if (!isMounted || !viewportRef.current) return;
      viewportRef.current.scrollLeft = 0;
      viewportRef.current.dataset.ready = "";
      const emblaApi = createCarousel(viewportRef.current, {
        loop,
        align,
        startIndex: latestProps.current.index,
        duration: matchMedia(reducedMotionQuery).matches ? 0 : 25,
        watchDrag: isNearSelectedSlide,
      });
      emblaApi.on("select", () => {
        const selected = emblaApi.selectedScrollSnap();
        // If several slides are visible at once, the carousel can't scroll all the way to the last ones and reports a
        // lower index.
        const expectedIndex = Math.min(latestProps.current.index, emblaApi.scrollSnapList().length - 1);
        if (selected !== expectedIndex) latestProps.current.onChange?.(selected);
      });
      carouselRef.current = emblaApi;
    };
    // If the library can't be loaded, the slides stay in a scrollable row.
    startCarousel().catch(() => {});
    return () => {
      isMounted = false;
      carouselRef.current?.destroy();
    };
  }, [loop, align]);

  const shownIndex = useRef(0);
  useEffect(() => {
    // Do nothing if the slide is already shown, because reading the slides' positions would delay the page's first
    // paint.
    if (index === shownIndex.current) return;
    shownIndex.current = index;
    if (carouselRef.current) return carouselRef.current.scrollTo(index);
    const slides = viewportRef.current?.firstElementChild?.children as HTMLCollectionOf<HTMLElement> | undefined;
    const firstSlide = slides?.[0];
    const slide = slides?.[index];
    if (firstSlide && slide) viewportRef.current?.scrollTo({ left: slide.offsetLeft - firstSlide.offsetLeft });
  }, [index]);
  return viewportRef;
}

/** Carousel that the guest can swipe. Until its library has loaded, the slides are in a normal scrollable row. */
export function Carousel({ children, index, onChange, loop, align, ...attributes }: Props) {
  const viewportRef = useCarousel({ index, onChange, loop, align });
  return (
    <Viewport ref={viewportRef} aria-roledescription="carousel" {...attributes}>
      <Track>{children}</Track>
    </Viewport>
  );
}

const Viewport = styled.section({
  overflowX: "auto",
  // Leave room for the focus outline, or it would be cut off.
  margin: "-6px",
  padding: "6px",
  ...hideScrollbar(),
  // Once the library has started, only the library may move the slides. "clip" also stops the browser from scrolling to
  // a focused element, which "hidden" doesn't.
  "&[data-ready]": { overflow: ["hidden", "clip"] },
});

const Track = styled.div({
  display: "flex",
  touchAction: "pan-y pinch-zoom",
  "& > *": { flexShrink: 0 },
  "section:not([data-ready]) > &": { touchAction: "auto" },
});
