/*
 * Checks the reading of the program's own markup and the conversion of HTML into it or into plain
 * text. RichText::Parse splits markup into runs of equal style, ConvertHtmlToRichText and
 * WithLinks produce such markup, and ToPlainText leaves words without tags. The tables pair an
 * input with its expected result and print the input when a row fails. The last two tests feed
 * very long and very deep input, where time and stack depth matter more than the text.
 */
#include "localization/RichText.h"

#include <gtest/gtest.h>

#include <ctime>

#include "ui/text/HtmlToRichText.h"
#include "ui/web/IWebview.h"

namespace {

// Styles are separate switches and need not nest: closing b inside i leaves "d" italic. An unknown
// tag or one without its closing bracket stays as text, while a stray closing b vanishes. Entities
// are decoded without being read as tags, so an escaped b is shown as words and makes nothing
// bold.
TEST(RichText, ParsesTheProgramsOwnMarkup) {
  const std::pair<const char*, std::vector<RichText::Run>> cases[] = {
      {"a <b>b<i>c</b>d</i>",
       {{.Text = "a "},
        {.Text = "b", .Bold = true},
        {.Text = "c", .Bold = true, .Italic = true},
        {.Text = "d", .Italic = true}}},
      {"<color=#FF0000><size=20>x</size></color>y",
       {{.Text = "x", .Color = "#FF0000", .Size = 20}, {.Text = "y"}}},
      {"<a href=PrivacyPolicy>privacy policy</a>", {{.Text = "privacy policy", .Link = "PrivacyPolicy"}}},
      {"1 < 2 <img src=x> </b>", {{.Text = "1 < 2 <img src=x> "}}},
      {"<a href=\"x'y\">z</a>", {{.Text = "z", .Link = "x'y"}}},
      {"<a href=x", {{.Text = "<a href=x"}}},
      {"&lt;b&gt;x", {{.Text = "<b>x"}}},
      {"", {}},
  };
  for (const auto& [text, runs] : cases) EXPECT_TRUE(RichText::Parse(text) == runs) << text;
}

// The result is markup that will be parsed again, so an escaped < stays escaped while & becomes
// plain. Table cells are padded to a common width, and the 16-digit cell, which is longer, is
// neither cut nor padded. An outer numbered list goes on counting after an inner list: "2. two"
// follows "• a". A text colour that comes with a background colour is dropped, and so are the
// contents of script, style and title.
TEST(HtmlToRichText, ConvertsFragments) {
  const std::pair<const char*, const char*> cases[] = {
      {"<p> word </p>", "word"},
      {"<P>a</P><p>b<br>c", "a\n\nb\nc"},
      {"<b>x</b><u>y</u>", "<b>x</b><u>y</u>"},
      {"1 &lt; 2 &amp; 3", "1 &lt; 2 & 3"},
      {"<p>x<ol><li>one<ul><li>a</ul><li>two</ol>y", "x\n1. one\n• a\n2. two\ny"},
      {"x<ul><li> one <li>two</li>dropped</ul>y", "x\n• one\n• two\ny"},
      {"<img><img src='a.png'>", "[圖片: 未知圖片][圖片: a.png]"},
      {"<table><tr><th>A</th><td>B</td></tr><tr><td>1234567890123456</table>|",
       "A              B              \n1234567890123456\n|"},
      {"<table><tr><td>a<table><tr><td>b</table></table>", "a\nb"},
      {"<span style=\"color: rgb(255, 0, 16)\">x</span>", "<color=#FF0010>x</color>"},
      {"<span style=\"font-size:10px; COLOR:rgb(1,2,3)\">x</span>",
       "<color=#010203><size=14>x</size></color>"},
      {"<span style=\"font-size: 20px\">x</span>", "<size=20>x</size>"},
      {"<span style=\"color:rgb(1,2,3);background-color:rgb(4,5,6)\">x</span>", "x"},
      {"<!-- no --><script>alert(1)</script><style>b{}</style>x", "x"},
      {"<html><head><title>no</title></head><body>x</body></html>", "x"},
      {"", ""},
  };
  for (const auto& [html, text] : cases) {
    // 14 is the smallest size that comes out: 10px becomes 14, while 20px stays 20.
    EXPECT_EQ(HtmlToRichText::ConvertHtmlToRichText(QString::fromUtf8(html), 14).toStdString(), text) << html;
  }
}

// Line breaks in the source count outside a paragraph but fold into a blank inside one, and one
// right after a br adds no second line. HTML that arrives escaped is still read as HTML. A link's
// address is added in brackets unless the words already name it, as t.me/club does, or it is
// relative, as /faq is. Addresses in angle brackets are not tags and stay.
TEST(HtmlToRichText, LeavesTheWordsAloneInTheirLines) {
  const std::pair<const char*, const char*> cases[] = {
      {"<p>Hello <strong>you</strong></p><p><br></p><p>Bye</p>", "Hello you\n\nBye"},
      {"<div>one</div><div>two</div><img src='/a.png'>", "one\ntwo"},
      {"&lt;p&gt;Up to 20%&amp;nbsp;extra&lt;/p&gt;", "Up to 20% extra"},
      {"<color=#FF0000>Sale</color>\n<h2>Now</h2>", "Sale\nNow"},
      {"1 < 2, 3 > 2\nA & B", "1 < 2, 3 > 2\nA & B"},
      {"Hi,\n\n\"one\"<br />\ntwo\nthree", "Hi,\n\n\"one\"\ntwo\nthree"},
      {"One<br />\n  two\n<p>These rules\n  hold for all.</p>\n", "One\ntwo\n\nThese rules hold for all."},
      {"<table><tr><th>Bank transfer</th><th>Card</th></tr>\n<tr><td>Some hours later<td>At once</table>",
       "Bank transfer · Card\nSome hours later · At once"},
      {"<p>One</p><h2>Two</h2><b>three</b><div>Four</div><p>Five</p>six<h3>Seven</h3><ul><li>eight</ul>",
       "One\n\nTwo\nthree\nFour\n\nFive\n\nsix\nSeven\n\n• eight"},
      {"Write <a class=x href=\"mailto:help@site.example?subject=Hi\"><b>here</b></a>.",
       "Write here (help@site.example)."},
      {"<a href='https://t.me/club'>t.me/club</a>, <a href=/faq>help</a>, <a "
       "href=https://a.example/?b=1&amp;c>us</a>",
       "t.me/club, help, us (https://a.example/?b=1&c)"},
      {"Asha <help@site.example><br><https://t.me/a>", "Asha <help@site.example>\n<https://t.me/a>"},
      {"<www.site.example>, <t.me/a> or <mailto:a@b.example>",
       "<www.site.example>, <t.me/a> or <mailto:a@b.example>"},
  };
  for (const auto& [html, text] : cases)
    EXPECT_EQ(HtmlToRichText::ToPlainText(QString::fromUtf8(html)).toStdString(), text) << html;
}

// A tel address is left out when the words hold the same number. Only digits are compared, Bengali
// ones included, and a leading 0 may stand for the country code: 098765-43210 matches +91 98765
// 43210. One different digit brings the address back, and a web address that happens to end in the
// same digits does not count as a phone number.
TEST(HtmlToRichText, ALinkNamesItsPhoneNumberOnce) {
  const std::tuple<const char*, const char*, bool> cases[] = {
      {"tel:+919876543210", "+91 98765 43210", true},
      {"tel:+91 98765 43210", "<b>098765-43210</b>", true},
      {"tel:+8613800138000", "138 0013 8000", true},
      {"TEL:+5511987654321", "(11) 98765-4321", true},
      {"tel:+6621234567", "02-123-4567", true},
      {"tel:+62-812-3456-789", "0812 3456 789", true},
      {"tel:+8801712345678", "০১৭১২-৩৪৫৬৭৮", true},
      {"tel:1800%20123%20456", "1800 123 456, day and night", true},
      {"tel:+919876543210", "+91 98765 43211", false},
      {"tel:+91 98765 43210", "Call us", false},
      {"https://chat.example/98765432", "98765432", false},
  };
  for (const auto& [address, words, isOnce] : cases) {
    // One call fills in both places, so a per cent sign in the address, as in %20, is not taken
    // for a place marker.
    const QString text = HtmlToRichText::ToPlainText(QString("<a href=\"%1\">%2</a>").arg(address, words));
    // An added address ends in a bracket, so the words in the table must not end in one
    // themselves.
    EXPECT_EQ(text.endsWith(')'), !isOnce) << qPrintable(text);
  }
}

// An address without a scheme gets https, and a blank in it becomes %20. Relative addresses,
// script addresses and anchors without an address leave just their words. A second link ends an
// unclosed first one, so links never nest. Headings become bold lines. Text escaped once is read
// as HTML, but what was escaped twice stays visible text.
TEST(HtmlToRichText, ALinkKeepsTheAddressThatMayBeOpened) {
  const std::pair<const char*, const char*> cases[] = {
      {"<h2>1. Who</h2>\n\n\n<p>See <a class=x href=' t.me/our club '><b "
       "style='color:red'>us</b></a>.</p><p><span style='font-size:20px;color:rgb(0,0,0)'>Bye</span></p>",
       "<b>1. Who</b>\n\nSee <a href=https://t.me/our%20club><b>us</b></a>.\n\nBye"},
      {"<a href='mailto:a@b.example'>a</a><a href=/faq>b</a><a href='javascript:c>d'>c</a><a name=d>d</a>",
       "<a href=mailto:a@b.example>a</a>bcd"},
      {"<a href=a.example>one <a href=b.example>two</a><br>",
       "<a href=https://a.example>one </a>"
       "<a href=https://b.example>two</a>"},
      {"<p><strong>All</strong>\n<em>terms</em></p>", "<b>All</b> <i>terms</i>"},
      {"<h1>Terms</h1><h2>1. Who</h2><ul><li>us</ul><h2>2. What</h2>all",
       "<b>Terms</b>\n\n<b>1. Who</b>\n\n• us\n\n<b>2. What</b>\nall"},
      {"1. <b>One</b>\n2. <a href=\"a.example?b&amp;c\">Two</a>",
       "1. <b>One</b>\n2. <a href=https://a.example?b&c>Two</a>"},
      {"<size=20>One</size>\n2 &lt; 3", "<size=20>One</size>\n2 &lt; 3"},
      {"Asha <help@site.example>", "Asha &lt;help@site.example&gt;"},
      {"&lt;p&gt;A &amp;amp; B &amp;lt; &lt;b&gt;C&lt;/b&gt;&lt;/p&gt;\n&lt;p&gt;"
       "&lt;a href=&quot;t.me/a&quot;&gt;us&lt;/a&gt;&lt;a href='vbscript:d'&gt;d&lt;/a&gt;&lt;/p&gt;",
       "A & B &lt; <b>C</b>\n\n<a href=https://t.me/a>us</a>d"},
      {"&amp;lt;a href='javascript:x'&amp;gt;x&amp;lt;/a&amp;gt;&lt;br&gt;y",
       "&lt;a href='javascript:x'&gt;x&lt;/a&gt;\ny"},
      {"Bet &lt;b&gt; & &lt;i>more&lt;/i> &amp;lt;", "Bet &lt;b&gt; & &lt;i&gt;more&lt;/i&gt; &lt;"},
  };
  for (const auto& [html, text] : cases)
    EXPECT_EQ(HtmlToRichText::WithLinks(html).toStdString(), text) << html;
}

TEST(HtmlToRichText, ALinkThatNamesAnotherAddressTellsItsOwn) {
  const std::tuple<const char*, const char*, bool> cases[] = {
      {"https://other.example/x", "https://bank.example", false},
      {"https://other.example/?bank.example", "<b>bank.example</b>", false},
      {"https://my-bank.example", "Bank.example/login", false},
      {"mailto:help@other.example", "help@bank.example", false},
      {"https://app.bank.example/login?x=1", "www.bank.example", true},
      {"mailto:help@bank.example?subject=Hi", "Help@bank.example", true},
      {"https://other.example", "the bank's rules", true},
      {"https://t.me/bank", "@bank", true},
  };
  for (const auto& [address, words, isTrue] : cases) {
    const QString text = HtmlToRichText::WithLinks(QString("<p><a href='%1'>%2</a></p>").arg(address, words));
    EXPECT_EQ(text.endsWith(QString(" (%1)").arg(address)), !isTrue) << qPrintable(text);
  }
}

TEST(HtmlToRichText, ALongTextOfTagsThatNobodyClosesIsReadSoon) {
  // These are 120,000 characters of tags that never end. Searching from each one to the end of the
  // text would take about 20,000 × 120,000 / 2 = 1.2 billion steps.
  const QString tags = QString("<video").repeated(20'000) + '\n';
  // The time of the processor, not the clock's, which runs on while other programs have their turns.
  const std::clock_t begun = std::clock();
  EXPECT_EQ(RichText::ToPlainText(QString("<b>x").repeated(25'000)), QString(25'000, 'x'));
  // Nine characters are the line break and the eight of the bold x, which must still be found
  // behind the unclosed tags.
  EXPECT_EQ(HtmlToRichText::ConvertHtmlToRichText(tags + "<b>x</b>", 14).right(9), "\n<b>x</b>");
  EXPECT_EQ(HtmlToRichText::ToPlainText(QString("<a href=https://x>").repeated(20'000)), "");
  // The 100,000 blanks are kept and the final break is dropped, which leaves them and two letters.
  EXPECT_EQ(HtmlToRichText::ToPlainText("a" + QString(100'000, ' ') + "b<br>").size(), 100'002);
  EXPECT_TRUE(IWebview::IsHtml(tags + "<b>x</b>"));
  EXPECT_FALSE(IWebview::IsHtml(tags + ">"));
  // One second of processor time covers the six calls together.
  EXPECT_LT(std::clock() - begun, CLOCKS_PER_SEC);
}

TEST(HtmlToRichText, SurvivesEndlessNesting) {
  // A converter that called itself for each level would need 200,000 stack frames here.
  EXPECT_EQ(HtmlToRichText::ConvertHtmlToRichText(QString("<div>").repeated(200'000) + "x", 14), "x");
  // The unclosed cells must add neither padding nor line breaks around the x.
  EXPECT_EQ(HtmlToRichText::ConvertHtmlToRichText(QString("<table><tr><td>").repeated(80) + "x", 14), "x");
}

}  // namespace
