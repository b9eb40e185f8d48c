/** Script of the page /simulator. Sends each choice to the simulator and updates the page. */

const scrollToChosenMoment = () => {
  const momentList = document.querySelector(".moments");
  const chosen = momentList.querySelector(":checked")?.parentElement;
  if (chosen) momentList.scrollLeft = chosen.offsetLeft - momentList.clientWidth / 2 + chosen.clientWidth / 2;
};
scrollToChosenMoment();

/**
 * Shows a notice if the signed-in guest isn't the chosen moment's main guest. Changing the moment doesn't sign the app
 * out.
 */
const updateSignedInNotice = () => {
  const signedIn = JSON.parse(localStorage.getItem("root/account/user"))?.details?.firstName;
  const expected = document.querySelector(".people strong").textContent;
  const notice = document.getElementById("signed-in-notice");
  notice.hidden = !signedIn || signedIn === expected;
  // Highlight "Open the app" or, if the wrong guest is signed in, "Sign out and clear the app's data".
  for (const link of document.querySelectorAll("footer a")) {
    const isClearDataLink = link.id === "clear-data";
    link.classList.toggle("first", isClearDataLink === !notice.hidden);
  }
  notice.textContent = `The app is still signed in as ${signedIn}. This moment is for ${expected}.`;
};
updateSignedInNotice();

const changeWorld = async (fields) => {
  await fetch("/simulator/world", {
    method: "PATCH",
    headers: { "content-type": "application/json" },
    body: JSON.stringify(fields),
  });
  const next = new DOMParser().parseFromString(await (await fetch("/simulator")).text(), "text/html");
  const focused = document.activeElement?.id;
  document.querySelector("main").replaceWith(next.querySelector("main"));
  scrollToChosenMoment();
  updateSignedInNotice();
  document.getElementById("sky").src = next.getElementById("sky").getAttribute("src");
  if (focused) document.getElementById(focused)?.focus();
};

const formatTime = (minutes) => {
  const padWithZero = (number) => String(number).padStart(2, "0");
  return `${padWithZero(Math.floor(minutes / 60))}:${padWithZero(minutes % 60)}`;
};

document.addEventListener("change", ({ target }) => {
  if (target.dataset.fields) changeWorld(JSON.parse(target.dataset.fields));
  if (target.id === "time") changeWorld({ now: `${target.dataset.day}T${formatTime(Number(target.value))}:00` });
});

document.addEventListener("input", ({ target }) => {
  if (target.id !== "time") return;
  const minutes = Number(target.value);
  const sky = document.getElementById("sky");
  const [, picture] = JSON.parse(sky.dataset.skies).find(([until]) => minutes / 60 < until);
  document.getElementById("shown").textContent = formatTime(minutes);
  sky.src = `/simulator/pictures/${picture}.svg`;
});

// Clears all stored data, as if the app had just been installed.
document.getElementById("clear-data").addEventListener("click", () => {
  localStorage.clear();
  sessionStorage.clear();
});

/**
 * Copies the button's text and returns whether that worked. Without HTTPS, the page has no access to the clipboard, so
 * it selects the text and runs the browser's copy command.
 */
const copy = async (button) => {
  if (navigator.clipboard) {
    return navigator.clipboard.writeText(button.dataset.copy).then(
      () => true,
      () => false,
    );
  }
  getSelection().selectAllChildren(button);
  return document.execCommand("copy");
};

document.addEventListener("click", async ({ target }) => {
  if (!target.dataset.copy || !(await copy(target))) return;
  target.classList.add("copied");
  setTimeout(() => target.classList.remove("copied"), 1200);
});
