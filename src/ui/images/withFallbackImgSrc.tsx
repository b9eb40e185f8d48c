import { type ComponentType, createElement, type ImgHTMLAttributes, type Ref } from "react";
import { useFailedImages } from "../hooks/useFailedImages";

interface Props extends ImgHTMLAttributes<HTMLImageElement> {
  /** URL of the image that is shown if `src` fails to load. */
  fallbackSource?: string;
  ref?: Ref<HTMLImageElement>;
}

/** Adds a `fallbackSource` prop to an image component. */
export function withFallbackImgSrc<Own extends object>(Picture: ComponentType<Own & Props> | "img") {
  const WithFallback = ({ src, fallbackSource, ...props }: Own & Props) => {
    const [failedUrls, addFailedUrl] = useFailedImages();
    const isBroken = src !== undefined && failedUrls.includes(src);
    return createElement(Picture as ComponentType<Props>, {
      ...props,
      src: isBroken ? fallbackSource : src,
      onError: () => src && !isBroken && addFailedUrl(src),
    });
  };
  const name = typeof Picture === "string" ? undefined : (Picture.displayName ?? Picture.name);
  WithFallback.displayName = `withFallbackImgSrc(${name || "Component"})`;
  return WithFallback;
}
