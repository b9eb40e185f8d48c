/** The light of a scene: what is far takes the color of the sky. */
export interface Mood {
  sky: string[];
  sun: string;
  /** Mountains, from far to near. */
  far: string;
  middle: string;
  near: string;
  snow: string;
  /** From the horizon to our feet. */
  sea: string[];
  glint: string;
}

export const DAWN: Mood = {
  sky: ["#6f9fc0", "#c9c6cf", "#f8cfae", "#fde7c8"],
  sun: "#fff4da",
  far: "#b4b7c9",
  middle: "#6d8aa3",
  near: "#2b5168",
  snow: "#fdeee2",
  sea: ["#f3cdb2", "#7f9fb0", "#1f5069"],
  glint: "#fff1d8",
};

export const DAY: Mood = {
  sky: ["#4f9fc4", "#9ccfdf", "#e6efe4"],
  sun: "#fffbe9",
  far: "#a3c4cf",
  middle: "#5b92a2",
  near: "#215f6c",
  snow: "#ffffff",
  sea: ["#b4dad9", "#3d8fa3", "#14556d"],
  glint: "#ffffff",
};

export const DUSK: Mood = {
  sky: ["#25305c", "#76508a", "#e2776a", "#fdbb74"],
  sun: "#ffe3a8",
  far: "#8a5f8a",
  middle: "#4e4579",
  near: "#232a54",
  snow: "#f6b9a0",
  sea: ["#f1a06e", "#7d5586", "#1b2450"],
  glint: "#ffdca0",
};

export const NIGHT: Mood = {
  sky: ["#081230", "#12305a", "#3b6389"],
  sun: "#fdf3d0",
  far: "#2c5079",
  middle: "#183660",
  near: "#0a1d3e",
  snow: "#9fb9d4",
  sea: ["#3a628a", "#163660", "#071431"],
  glint: "#fde9b0",
};

/** Soft rain, everything green. */
export const MIST: Mood = {
  sky: ["#86a9ae", "#b9ccc6", "#e6e6d6"],
  sun: "#fdf9e8",
  far: "#a6bdb9",
  middle: "#648c87",
  near: "#24564f",
  snow: "#eef2ea",
  sea: ["#c3d3ca", "#5f8f90", "#1c4f56"],
  glint: "#f7f6ea",
};
