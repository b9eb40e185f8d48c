import { keyframes } from "@emotion/react";
import styled from "@emotion/styled";
import { type ReactNode, useEffect, useState } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { PauseIcon } from "#ui/icons/PauseIcon";
import { PlayIcon } from "#ui/icons/PlayIcon";
import { Carousel } from "#ui/lists/Carousel";
import { reducedMotionQuery } from "#ui/styles/reducedMotionQuery";
import { SlideTabs } from "./SlideTabs";

interface Props {
  /** Prefix for the ids of the slides and the names of their tabs. */
  name: string;
  slides: ReactNode[];
  id?: string;
  /** Whether the slides advance automatically until the guest stops them. */
  plays?: boolean;
}

const SLIDE_DURATION_MS = 5000;

/** Carousel for the home page, with a tab for each slide. */
export function SlideShow({ name, slides, id, plays = false }: Props) {
  const [selectedIndex, setSelectedIndex] = useState(0);
  const [isPlaying, setIsPlaying] = useState(() => plays && !matchMedia(reducedMotionQuery).matches);
  const count = slides.length;
  // A reload of the content may have reduced the number of slides.
  const visibleIndex = Math.min(selectedIndex, count - 1);
  const getSlideId = (index: number) => `${name}-item-${index + 1}`.replace(/\s+/g, "-");

  useEffect(() => {
    if (!isPlaying || count < 2) return;
    const timer = setInterval(() => setSelectedIndex((index) => (index + 1) % count), SLIDE_DURATION_MS);
    return () => clearInterval(timer);
  }, [isPlaying, count]);

  return (
    <div id={id}>
      <Carousel
        index={visibleIndex}
        onChange={setSelectedIndex}
        loop={count > 1}
        // Stop autoplay when a slide gets keyboard focus. Otherwise, the slide could disappear before the guest opens
        // it.
        onFocus={({ target }) => target.matches(":focus-visible") && setIsPlaying(false)}
      >
        {slides.map((slide, index) => (
          <div
            key={getSlideId(index)}
            id={getSlideId(index)}
            role="tabpanel"
            aria-roledescription="slide"
            aria-label={`${index + 1} of ${count}`}
          >
            {slide}
          </div>
        ))}
      </Carousel>
      <Controls>
        <SlideTabs
          label="slides"
          count={count}
          shown={visibleIndex}
          onShow={(index) => {
            setSelectedIndex(index);
            setIsPlaying(false);
          }}
          nameOf={(index) => `${name} slide ${index + 1}`}
          idOf={getSlideId}
        />
        {plays && count > 1 && <AutoplayToggle isPlaying={isPlaying} onPress={() => setIsPlaying(!isPlaying)} />}
      </Controls>
    </div>
  );
}

function AutoplayToggle({ isPlaying, onPress }: { isPlaying: boolean; onPress: () => void }) {
  const { formatMessage } = useIntl();
  const Icon = isPlaying ? PauseIcon : PlayIcon;
  return (
    <PlayPauseButton
      kind="icon"
      aria-label={formatMessage(isPlaying ? appMessages.pause : appMessages.play)}
      onClick={onPress}
    >
      <svg viewBox="0 0 24 24" width="24" height="24" aria-hidden="true" data-running={isPlaying || undefined}>
        <circle cx="12" cy="12" r="11" pathLength="100" />
      </svg>
      <Icon width="12" height="12" />
    </PlayPauseButton>
  );
}

const Controls = styled.div({ display: "flex", alignItems: "center", justifyContent: "center", gap: "1rem" });

const fillRing = keyframes({ from: { strokeDashoffset: 100 }, to: { strokeDashoffset: 0 } });

/** Button with a ring that fills until the next slide appears. */
const PlayPauseButton = styled(Button)({
  display: "grid",
  placeItems: "center",
  color: brandTheme.primary,
  "& > *": { gridArea: "1 / 1" },
  "& circle": { fill: "none", stroke: "currentColor", strokeWidth: 2, strokeDasharray: 100 },
  "& [data-running]": { rotate: "-90deg" },
  "& [data-running] circle": { animation: `${fillRing} ${SLIDE_DURATION_MS}ms linear infinite` },
});
