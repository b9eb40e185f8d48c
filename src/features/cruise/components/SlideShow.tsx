import styled from "@emotion/styled";
import { type ReactNode, useState } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { focusRing } from "#ui/buttons/focusRing";
import { ownProps } from "#ui/layout/ownProps";
import { Carousel } from "#ui/lists/Carousel";

interface Props {
  /** Begins the ids of the slides and the names of their tabs. */
  name: string;
  slides: ReactNode[];
  id?: string;
}

/** Slides of the home page, with a tab for each under them. */
export function SlideShow({ name, slides, id }: Props) {
  const [shown, setShown] = useState(0);
  const idOf = (index: number) => `${name}-item-${index + 1}`.replace(/\s+/g, "-");
  return (
    <div id={id}>
      <Carousel index={shown} onChange={setShown} loop={slides.length > 1}>
        {slides.map((slide, index) => (
          <div
            key={idOf(index)}
            id={idOf(index)}
            role="tabpanel"
            aria-roledescription="slide"
            aria-label={`${index + 1} of ${slides.length}`}
          >
            {slide}
          </div>
        ))}
      </Carousel>
      {slides.length > 1 && (
        <Tabs role="tablist" aria-label="slides">
          {slides.map((_, index) => (
            <Tab
              key={idOf(index)}
              type="button"
              role="tab"
              current={index === shown}
              aria-selected={index === shown}
              aria-controls={idOf(index)}
              aria-label={`${name} slide ${index + 1}`}
              onClick={() => setShown(index)}
            />
          ))}
        </Tabs>
      )}
    </div>
  );
}

const { color, activeColor, borderRadius } = brandTheme.pagination;

const Tabs = styled.div({
  display: "flex",
  alignItems: "center",
  justifyContent: "center",
  gap: "8px",
  height: "2rem",
});

const Tab = styled(
  "button",
  ownProps("current"),
)<{ current: boolean }>(({ current }) => ({
  position: "relative",
  width: "24px",
  height: current ? "6px" : "4px",
  padding: 0,
  border: "none",
  borderRadius,
  background: current ? activeColor : color,
  cursor: "pointer",
  // A bar is thin for a finger.
  "&::after": { content: '""', position: "absolute", inset: "-16px -4px" },
  "@media (forced-colors: active)": { background: current ? "Highlight" : "ButtonText", forcedColorAdjust: "none" },
  ...focusRing,
}));
