import styled from "@emotion/styled";
import { useEffect, useRef, useState } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { logApp } from "#core/loggers";
import { bridgeCore } from "#native/bridge";
import { getScreenBrightness, setKeepScreenOn, setScreenBrightness } from "#native/screenBrightness";
import { createIcon } from "#ui/icons/createIcon";
import { Body2, H3 } from "#ui/text/Typography";
import { DebugToggleControl } from "../testHooks/DebugToggleControl";
import { brightnessLabel } from "./brightnessLabel";

const SYSTEM_DEFAULT_BRIGHTNESS = -1;
const MIN_BRIGHTNESS = SYSTEM_DEFAULT_BRIGHTNESS;
const MAX_BRIGHTNESS = 10;

const AutoBrightnessIcon = createIcon(
  <path d="M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18ZM8.5 16 12 7.5l3.5 8.5M9.7 13.3h4.6" />,
);
const DimIcon = createIcon(<path d="M12 8.5a3.5 3.5 0 1 0 0 7 3.5 3.5 0 0 0 0-7ZM12 4v1M12 19v1M4 12h1M19 12h1" />);
const BrightIcon = createIcon(
  <path d="M12 7.5a4.5 4.5 0 1 0 0 9 4.5 4.5 0 0 0 0-9ZM12 2v2.5M12 19.5V22M2 12h2.5M19.5 12H22M5 5l1.7 1.7M17.3 17.3 19 19M5 19l1.7-1.7M17.3 6.7 19 5" />,
);
const ScreenOnIcon = createIcon(<path d="M7 2.5h10v19H7zM10.5 18.5h3M12 7v4M10 9h4" />);
const ScreenOffIcon = createIcon(<path d="M7 2.5h10v19H7zM10.5 18.5h3M4 4l16 16" />);

const BRIGHTNESS_MARKS = [
  { value: SYSTEM_DEFAULT_BRIGHTNESS, label: <AutoBrightnessIcon /> },
  { value: 0, label: <DimIcon /> },
  { value: 2.5, label: "25%" },
  { value: 5, label: "50%" },
  { value: 7.5, label: "75%" },
  { value: MAX_BRIGHTNESS, label: <BrightIcon /> },
];

const logHardwareError = (error: unknown) => logApp("Hardware panel:", error);

/**
 * Sets the screen's brightness, from 0 to 10, and whether the screen stays on. Restores the phone's own settings when
 * the panel closes.
 */
function useScreenSettings() {
  const [brightness, setBrightness] = useState(SYSTEM_DEFAULT_BRIGHTNESS);
  const [isKeptOn, setIsKeptOn] = useState(false);
  const systemBrightnessRef = useRef(SYSTEM_DEFAULT_BRIGHTNESS);

  useEffect(() => {
    getScreenBrightness().then((systemBrightness) => {
      logApp("System brightness", systemBrightness);
      systemBrightnessRef.current = systemBrightness;
      setBrightness(systemBrightness < 0 ? systemBrightness : systemBrightness * MAX_BRIGHTNESS);
    }, logHardwareError);
    return () => {
      logApp("Restoring system brightness");
      // Only Android can return to the phone's own setting. On an iPhone, restore the previous brightness.
      const isAndroid = bridgeCore.getPlatform() === "android";
      setScreenBrightness(isAndroid ? SYSTEM_DEFAULT_BRIGHTNESS : systemBrightnessRef.current).catch(logHardwareError);
      setKeepScreenOn(false).catch(logHardwareError);
    };
  }, []);
  useEffect(() => {
    logApp("Brightness", brightness);
    // The slider's -1 becomes -0.1 here. On Android, any negative value lets the phone choose the brightness.
    setScreenBrightness(brightness / MAX_BRIGHTNESS).catch(logHardwareError);
  }, [brightness]);
  useEffect(() => {
    setKeepScreenOn(isKeptOn).catch(logHardwareError);
  }, [isKeptOn]);
  return { brightness, setBrightness, isKeptOn, setIsKeptOn };
}

/** Controls for the screen's brightness, and for keeping the screen on. */
export function HardwarePanel() {
  const { brightness, setBrightness, isKeptOn, setIsKeptOn } = useScreenSettings();
  return (
    <>
      <H3 margin="0">Hardware</H3>
      <Body2 id="discrete-slider-custom">Screen Brightness</Body2>
      <Slider>
        <input
          type="range"
          min={MIN_BRIGHTNESS}
          max={MAX_BRIGHTNESS}
          step={0.1}
          value={brightness}
          aria-labelledby="discrete-slider-custom"
          aria-valuetext={brightnessLabel(brightness)}
          onChange={({ target }) => {
            const chosen = Number(target.value);
            setBrightness(chosen < 0 ? SYSTEM_DEFAULT_BRIGHTNESS : chosen);
          }}
        />
        <BrightnessValueLabel style={{ left: getSliderPosition(brightness) }}>
          {brightnessLabel(brightness)}
        </BrightnessValueLabel>
        {BRIGHTNESS_MARKS.map(({ value: mark, label }) => (
          <SliderMark key={mark} style={{ left: getSliderPosition(mark) }}>
            {label}
          </SliderMark>
        ))}
      </Slider>
      <DebugToggleControl
        control={{ checked: isKeptOn }}
        controlLabel={{
          label: (
            <>
              <Body2 component="span">Keep Screen On</Body2>
              {isKeptOn ? <ScreenOnIcon /> : <ScreenOffIcon />}
            </>
          ),
        }}
        onChange={setIsKeptOn}
      />
    </>
  );
}

const THUMB_SIZE = "1.5rem";
/**
 * Returns the CSS position of the slider thumb's center, which is always at least half a thumb's width from the ends of
 * the track.
 */
const getSliderPosition = (value: number) =>
  `calc(${THUMB_SIZE} / 2 + (100% - ${THUMB_SIZE}) * ${(value - MIN_BRIGHTNESS) / (MAX_BRIGHTNESS - MIN_BRIGHTNESS)})`;

const Slider = styled.div({
  position: "relative",
  maxWidth: "30rem",
  padding: "2rem 0 2.5rem",
  fontSize: "0.875rem",
  color: brandTheme.textColorBody,
  "& input": { display: "block", width: "100%", height: "2.75rem", margin: 0, accentColor: brandTheme.primary },
});

/** Label above the slider's thumb, visible while the slider is dragged or focused. */
const BrightnessValueLabel = styled.span({
  position: "absolute",
  top: 0,
  transform: "translateX(-50%)",
  padding: "0.25rem 0.5rem",
  borderRadius: "4px",
  background: brandTheme.background,
  color: brandTheme.white,
  whiteSpace: "nowrap",
  visibility: "hidden",
  "input:focus + &, input:active + &": { visibility: "visible" },
});

const SliderMark = styled.span({ position: "absolute", top: "4.75rem", transform: "translateX(-50%)" });
