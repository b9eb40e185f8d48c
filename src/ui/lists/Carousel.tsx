import styled from "@emotion/styled";
import type { EmblaCarouselType } from "embla-carousel";
import { type HTMLAttributes, type ReactNode, useEffect, useRef } from "react";
import { lazyScript } from "../loading/lazyScript";
import { hideScrollbar } from "../styles/hideScrollbar";
import { reducedMotionQuery } from "../styles/reducedMotionQuery";

const carouselScript = lazyScript(() => import("embla-carousel"));

interface Props extends Omit<HTMLAttributes<HTMLElement>, "onChange"> {
  /** The slides, each as wide as it is itself. */
  children: ReactNode;
  /** The slide to show, from 0. */
  index?: number;
  /** The slide that the guest has moved to. */
  onChange?: (index: number) => void;
  /** Behind the last slide comes the first. */
  loop?: boolean;
  align?: "start" | "center";
}

/** A tap on a slide that has only begun to come in would lead back to the one before. */
function isNearSelectedSlide(carousel: EmblaCarouselType) {
  const { scrollTarget, location, target, index } = carousel.internalEngine();
  return scrollTarget.byDistance(location.get() - target.get(), false).index === index.get();
}

/** Slides that follow the finger. Until its script has come, the row scrolls by itself. */
export function Carousel({ children, index = 0, onChange, loop = false, align = "start", ...attributes }: Props) {
  const view = useRef<HTMLElement>(null);
  const carousel = useRef<EmblaCarouselType>(undefined);
  const latestProps = useRef({ index, onChange });
  latestProps.current = { index, onChange };

  useEffect(() => {
    let isMounted = true;
    const start = async () => {
      const { default: createCarousel } = await carouselScript.fetch();
      if (!isMounted || !view.current) return;
      view.current.scrollLeft = 0;
      view.current.dataset.ready = "";
      const emblaApi = createCarousel(view.current, {
        loop,
        align,
        startIndex: latestProps.current.index,
        duration: matchMedia(reducedMotionQuery).matches ? 0 : 25,
        watchDrag: isNearSelectedSlide,
      });
      emblaApi.on("select", () => {
        const selected = emblaApi.selectedScrollSnap();
        // The last slides may fit into one view.
        const expectedIndex = Math.min(latestProps.current.index, emblaApi.scrollSnapList().length - 1);
        if (selected !== expectedIndex) latestProps.current.onChange?.(selected);
      });
      carousel.current = emblaApi;
    };
    // Without its script the row still scrolls.
    start().catch(() => {});
    return () => {
      isMounted = false;
      carousel.current?.destroy();
    };
  }, [loop, align]);

  const shownIndex = useRef(0);
  useEffect(() => {
    // To ask for the place of the slides would hold up the page's first picture.
    if (index === shownIndex.current) return;
    shownIndex.current = index;
    if (carousel.current) return carousel.current.scrollTo(index);
    const slides = view.current?.firstElementChild?.children as HTMLCollectionOf<HTMLElement> | undefined;
    const firstSlide = slides?.[0];
    const slide = slides?.[index];
    if (firstSlide && slide) view.current?.scrollTo({ left: slide.offsetLeft - firstSlide.offsetLeft });
  }, [index]);

  return (
    <Viewport ref={view} aria-roledescription="carousel" {...attributes}>
      <Track>{children}</Track>
    </Viewport>
  );
}

const Viewport = styled.section({
  overflowX: "auto",
  // Room for the ring around what has the focus.
  margin: "-6px",
  padding: "6px",
  ...hideScrollbar(),
  // From now on the carousel alone moves the slides: "hidden" would still let the browser scroll to what gets the focus.
  "&[data-ready]": { overflow: ["hidden", "clip"] },
});

const Track = styled.div({
  display: "flex",
  touchAction: "pan-y pinch-zoom",
  "& > *": { flexShrink: 0 },
  "section:not([data-ready]) > &": { touchAction: "auto" },
});
