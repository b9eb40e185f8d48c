import { expect, test } from "vitest";
import {
  anchorAssetUrl,
  anchorDownloadUrl,
  anchorImageByKey,
  setContentRootsReader,
  shorexFallbackImageUrl,
} from "./contentUrls";

test("builds the URLs of content service files", () => {
  expect(() => anchorAssetUrl("a")).toThrow("The network api object is not created yet");
  setContentRootsReader(() => ({ anchorCMSRoot: "https://ship", contentRoot: "https://ship/content" }));
  expect([anchorAssetUrl("null"), anchorAssetUrl("undefined"), anchorAssetUrl("")]).toEqual([null, null, null]);
  expect(anchorAssetUrl("content/my file.pdf")).toBe("https://ship/anchor/api/content/my%20file.pdf");
  expect(anchorDownloadUrl("a", { download: "preview" })).toBe("https://ship/anchor/api/a");
  expect(anchorDownloadUrl("a", { download: "inline" })).toBe("https://ship/anchor/api/a?download=inline");
  expect(anchorImageByKey({ images: {} }, "logo")).toBeUndefined();
  expect(shorexFallbackImageUrl("KTN-17")).toContain("/catalog/2-full.jpg");
  expect(shorexFallbackImageUrl("none")).toContain("/catalog/1-full.jpg");
});

test("keeps image URLs unchanged while the network is unreachable", () => {
  const network = { root: "https://cloud", isReached: true };
  setContentRootsReader(
    () => ({ anchorCMSRoot: network.root, contentRoot: network.root }),
    () => network.isReached,
  );
  const before = anchorAssetUrl("a");
  Object.assign(network, { root: "https://ship", isReached: false });
  expect(anchorAssetUrl("a")).toBe(before);
  network.isReached = true;
  expect(anchorAssetUrl("a")).toBe("https://ship/anchor/api/a");
});
