import { describe, expect, it } from "vitest";
import { sanitizeHtml } from "./sanitizeHtml";

const escapeMarkup = (html: string) => html.replaceAll("&", "&amp;").replaceAll("<", "&lt;").replaceAll(">", "&gt;");

/**
 * Typical attacks from published lists: script elements, event handlers, URLs, broken or nested HTML, SVG and MathML.
 */
const injections = [
  "<script>alert(1)</script>",
  "<SCRIPT SRC=//evil.example/x.js></SCRIPT>",
  "<scr<script>ipt>alert(1)</scr</script>ipt>",
  "<script\x20type='text/javascript'>alert(1)</script>",
  "<script/src=data:,alert(1)>",
  "<img src=x onerror=alert(1)>",
  "<img src=x onerror='alert(1)//'",
  "<img/src/onerror=alert(1)>",
  '<img src="x` `<script>alert(1)</script>"` `>',
  '<IMG """><SCRIPT>alert(1)</SCRIPT>">',
  "<img src=x:x onerror\x0b=alert(1)>",
  "<img srcset=x onerror=alert(1)>",
  "<div onmouseover=alert(1) style='position:fixed;inset:0'>x</div>",
  "<b onclick='alert(1)'>x</b>",
  "<p/onpointerenter=alert(1)>x</p>",
  "<a href='javascript:alert(1)'>x</a>",
  "<a href=' \x01javascript:alert(1)'>x</a>",
  "<a href='jav\tascript:alert(1)'>x</a>",
  "<a href='java\nscript:alert(1)'>x</a>",
  "<a href='JaVaScRiPt&colon;alert(1)'>x</a>",
  "<a href='&#106;&#97;&#118;&#97;&#115;&#99;&#114;&#105;&#112;&#116;&#58;alert(1)'>x</a>",
  "<a href='&#x6A&#x61&#x76&#x61&#x73&#x63&#x72&#x69&#x70&#x74&#x3A;alert(1)'>x</a>",
  "<a href='vbscript:msgbox(1)'>x</a>",
  "<a href='data:text/html;base64,PHNjcmlwdD5hbGVydCgxKTwvc2NyaXB0Pg=='>x</a>",
  "<a href='data:text/html,<script>alert(1)</script>'>x</a>",
  "<a xlink:href='javascript:alert(1)'>x</a>",
  "<img src='javascript:alert(1)'>",
  "<iframe src='javascript:alert(1)'></iframe>",
  "<iframe srcdoc='<script>alert(1)</script>'></iframe>",
  "<object data='javascript:alert(1)'></object>",
  "<embed src='javascript:alert(1)'>",
  "<form action='javascript:alert(1)'><button>x</button></form>",
  "<form id=x></form><button form=x formaction='javascript:alert(1)'>x</button>",
  "<input autofocus onfocus=alert(1)>",
  "<details open ontoggle=alert(1)>x</details>",
  "<video><source onerror=alert(1)></video>",
  "<audio src=x onerror=alert(1)>",
  "<body onload=alert(1)>",
  "<meta http-equiv='refresh' content='0;url=javascript:alert(1)'>",
  "<base href='javascript:/a/-alert(1)//'>",
  "<link rel=stylesheet href='//evil.example/x.css'>",
  "<style>@import '//evil.example/x.css'</style>",
  "<svg onload=alert(1)>",
  "<svg><script>alert(1)</script></svg>",
  "<svg><a xlink:href='javascript:alert(1)'><text>x</text></a></svg>",
  "<svg><animate attributeName=href values='javascript:alert(1)' /></svg>",
  "<svg></p><style><a id='</style><img src=1 onerror=alert(1)>'>",
  "<math><mtext><table><mglyph><style><!--</style><img title='--&gt;&lt;img src=1 onerror=alert(1)&gt;'>",
  "<math><a xlink:href='javascript:alert(1)'>x</a></math>",
  "<noscript><p title='</noscript><img src=x onerror=alert(1)>'>",
  "<template><img src=x onerror=alert(1)></template>",
  "<!--<img src='--><img src=x onerror=alert(1)//'>",
  "<![CDATA[<img src=x onerror=alert(1)>]]>",
  "<xmp><p title='</xmp><img src=x onerror=alert(1)>'>",
  "<form><math><mtext></form><form><mglyph><svg><mtext><style><path id='</style><img onerror=alert(1) src>'>",
  "<isindex type=image src=1 onerror=alert(1)>",
  "<marquee onstart=alert(1)>x</marquee>",
  "<x onfocus=alert(1) tabindex=1>x</x>",
  "<div is='x-y' onclick=alert(1)>x</div>",
];

const allowed = new Set(["A", "P", "BR", "STRONG", "EM", "U", "B", "I", "SPAN", "DIV", "IMG"]);

/** Returns everything in the sanitised HTML that could run code or load something. */
function findUnsafeMarkup(html: string) {
  const page = new DOMParser().parseFromString(sanitizeHtml(html), "text/html");
  return [...page.body.querySelectorAll("*")].flatMap((element) => [
    ...(allowed.has(element.tagName) ? [] : [element.tagName]),
    ...[...element.attributes]
      .filter(({ name, value }) => /^on|:/i.test(name) || /^[\s\p{Cc}]*(javascript|vbscript|data:text)/iu.test(value))
      .map(({ name, value }) => `${name}=${value}`),
  ]);
}

const line = '<div style="display: list-item; margin-left: 1.25em">';

describe("sanitizeHtml", () => {
  it.each(injections)("removes everything dangerous from %s", (html) => {
    expect(findUnsafeMarkup(html)).toEqual([]);
    expect(findUnsafeMarkup(escapeMarkup(html))).toEqual([]);
  });

  it.each([
    ["<p>Deck <b>5</b></p>", "<p>Deck <b>5</b></p>"],
    ["&lt;b&gt;&quot;Deck&quot;&#039;s&lt;/b&gt;", '<b>"Deck"\'s</b>'],
    ["<b>raw</b> and &lt;i&gt;escaped&lt;/i&gt;", "<b>raw</b> and &lt;i&gt;escaped&lt;/i&gt;"],
    ["&lt;b&gt;5 &amp;lt; 6&lt;/b&gt;", "<b>5 &lt; 6</b>"],
    ["<h2>Spa</h2><h3>Deck 5</h3>Daily", "<div>Spa</div><div>Deck 5</div>Daily"],
    [
      "<table class='t'><thead><tr><th>Deck</th><th>Opens</th></tr></thead><tr><td>5</td><td>10:00</td></tr></table>",
      "<div>Deck Opens </div><div>5 10:00 </div>",
    ],
    ["<ul><li>Deck</li><li><p>Sun</p></li></ul>", `${line}Deck</div>${line}<p>Sun</p></div>`],
    ['<a href="/spa" target="_blank" rel="noopener">Spa</a>', '<a href="/spa" target="_blank" rel="noopener">Spa</a>'],
    ['<img src="/a.png" alt="A" width="2" height="3">', '<img src="/a.png" alt="A" width="2" height="3">'],
    ['<p style="color: red" class="x" id="y">A</p>', '<p style="color: red" class="x" id="y">A</p>'],
  ])("turns %s into %s", (html, shown) => {
    const parsed = document.createElement("div");
    parsed.innerHTML = shown;
    const result = document.createElement("div");
    result.innerHTML = sanitizeHtml(html);
    expect(result.isEqualNode(parsed)).toBe(true);
  });
});
