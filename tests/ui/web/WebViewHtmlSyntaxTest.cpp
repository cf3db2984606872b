/*
 * Pins the exact HTML that a fragment turns into before a web view shows it, and how the height of
 * shown content is worked out. Fragments go in through one helper and only the body is compared,
 * so the page around them doesn't disturb the table of cases. Colours depend on the skin and
 * addresses on the global API settings, so a test that relies on them sets them first.
 */
#include "ui/web/WebViewHtmlSyntax.h"

#include <gtest/gtest.h>

#include "core/api/ApiSettings.h"
#include "localization/MessageLibrary.h"
#include "support/stage/Stage.h"
#include "ui/web/ContentSize.h"

using namespace WebViewHtmlSyntax;

namespace {

// The four empty colour keys leave those colours to their defaults; a01 is the background's key
// and 13 the font size in pixels.
QString Page(const QString& content) {
  return GetHtmlSyntax(content, "a01", "com1", {}, {}, {}, {}, 13);
}

}  // namespace

TEST(WebViewHtmlSyntaxTest, RewritesSourcesColoursAndStyles) {
  Stage::UseSkin(VersionInfo::Skin::Skin_FluorescentBlack);
  Globals::ApiSettings().SetBaseURL("https://line.example:8989");
  const std::pair<const char*, const char*> cases[] = {
      {R"(<img src="http://cdn.example/a.png"><img src="/b.png?x=1&amp;y=%202">)",
       R"(<img src="http://cdn.example/a.png"><img src="https://line.example:8989/b.png?x=1&amp;y=%202">)"},
      {R"(<IMG alt='x' data-src="lazy" src='c.png'><img src=//cdn.example/d><img src="data:image/png;base64,AA">)",
       R"(<IMG alt='x' data-src="lazy" src='https://line.example:8989/c.png'><img src=https://cdn.example/d><img src="data:image/png;base64,AA">)"},
      {R"(<video><source src="https://cdn.example/v.mp4"><source src="/v.webm"></video>)",
       R"(<video><source src="https://cdn.example/v.mp4"><source src="https://line.example:8989/v.webm"></video>)"},
      {"<color=#FF0000>a<color=#00ff00>b</color>c</color>d<color=red>e</color>",
       R"(<span style="color:#FF0000">a<span style="color:#00ff00">b</span>c</span>d<color=red>e</color>)"},
      {R"(<p STYLE = "color:red">a</p><p style='color:black;border-color: rgb(0, 0, 0)'>)",
       "<p>a</p><p style='color: #F0F7F4;border-color:  #F0F7F4'>"},
      {"<p>100%1 %4 {0}</p>", "<p>100%1 %4 {0}</p>"},
      {R"(<a href="/service">a</a><a class=b href=t.me/club>b</a><a href="#top">c</a><a href="mailto:a@b.example">d</a>)",
       R"(<a href="https://line.example:8989/service">a</a><a class=b href=https://t.me/club>b</a><a href="#top">c</a><a href="mailto:a@b.example">d</a>)"},
      {"1. <b>Log in</b>\n2. Play<img\nalt=x>\r\n\n3. Win &amp; smile\n",
       "1. <b>Log in</b><br>2. Play<img\nalt=x><br><br>3. Win &amp; smile"},
      {"Ask <help@site.example>", "Ask &lt;help@site.example&gt;"},
      {"<b>Rules</b>\n<p>One\ntwo</p>\n", "<b>Rules</b>\n<p>One\ntwo</p>\n"},
      {"Deposit ->\nbet > 100, < 3 or <3\n<i\nclass=a>play</i> ->\nwin",
       "Deposit -><br>bet > 100, < 3 or <3<br><i\nclass=a>play</i> -><br>win"},
      {R"(<img src=photo.bmp><img src="cdn.example/a.bmp"><a title="a > b" href="site.example">c</a>)",
       R"(<img src=https://line.example:8989/photo.bmp><img src="https://cdn.example/a.bmp"><a title="a > b" href="https://site.example">c</a>)"},
      {R"(<img alt='5" screen' src="/a.png"><a title='b > a' href="site.example">c</a>)",
       R"(<img alt='5" screen' src="https://line.example:8989/a.png"><a title='b > a' href="https://site.example">c</a>)"},
  };
  for (const auto& [fragment, expected] : cases) {
    // Takes what follows the opening body tag up to the first script, so that only the rewritten
    // fragment is compared, its closing line break included.
    EXPECT_EQ(Page(fragment).section("<body>\n", 1).section("\n<script>", 0, 0).toStdString(), expected);
  }

  // On a secure line links must name the host, because no certificate is made out to an IP address.
  ApiSettings& line = Globals::ApiSettings();
  line.SetIp("192.0.2.1");
  line.SetHostname("line.example");
  for (const auto& [port, start] :
       {std::pair(443, "https://line.example:443/"), {80, "http://192.0.2.1:80/"}}) {
    line.SetPort(port);
    EXPECT_TRUE(Page("<img src=/a.png>").contains(QString("<img src=%1a.png>").arg(start))) << port;
  }
  // The settings are global, so they go back to their defaults for the tests that run after this
  // one.
  line = ApiSettings();
}

TEST(WebViewHtmlSyntaxTest, TakesColoursByKeyOrTheirDefaults) {
  Stage::UseSkin(VersionInfo::Skin::Skin_FluorescentBlack);
  EXPECT_TRUE(Page("").contains("font-size: 13px; background-color: #05140E"));
  EXPECT_TRUE(GetHtmlSyntax("", "", "com1", {}, {}, {}, {}, 13).contains("background-color: transparent"));
  EXPECT_TRUE(Page("").contains("a { color: " + MessageLibrary::GetSystemColor("accent")));
  // Passes a different key for each colour, so that a mix-up of two parameters can show as a wrong
  // colour in its rule.
  const QString page = GetHtmlSyntax("", "a01", "com1", "accent", "surface", "line", "danger", 16);
  for (const auto& [rule, key] : {std::pair("a { color: ", "accent"),
                                  {"100%; background-color: ", "surface"},
                                  {"th { background-color: ", "line"},
                                  {"center; color: ", "danger"}}) {
    EXPECT_TRUE(page.contains(rule + MessageLibrary::GetSystemColor(key))) << key;
  }
}

TEST(WebViewHtmlSyntaxTest, AddsTheVideoScriptOnceAndOnlyForVideos) {
  EXPECT_EQ(VideoDisplay("<p>video</p>"), "<p>video</p>");
  const QString once = VideoDisplay("<VIDEO controls>");
  EXPECT_TRUE(once.endsWith("</script>"));
  EXPECT_EQ(VideoDisplay(once), once);
}

// The first measure present wins: 3000 physical pixels at scale 2 give 1500, and 1000 CSS pixels
// at ratio 3 give 3000. Without a ratio the screen serves, 1000 × 1600 / 800 = 2000; with neither,
// the CSS height stands. An infinite height ends at 50,000.
TEST(ContentSizeTest, TakesTheFirstMeasureThatIsThere) {
  EXPECT_EQ((ContentSize{.physicalHeight = 3000}.HeightIn(2, 0)), 1500);
  EXPECT_EQ((ContentSize{.cssHeight = 1000, .devicePixelRatio = 3}.HeightIn(0.5, 0)), 3000);
  EXPECT_EQ((ContentSize{.cssHeight = 1000, .screenCssHeight = 800}.HeightIn(1, 1600)), 2000);
  EXPECT_EQ((ContentSize{.cssHeight = 1000}.HeightIn(1, 1600)), 1000);
  EXPECT_EQ((ContentSize{.cssHeight = INFINITY}.HeightIn(2, 1600)), 50'000);
}
