#include "ui/text/HtmlToRichText.h"

#include <QRegularExpression>
#include <QTextDocumentFragment>
#include <map>
#include <memory>
#include <optional>
#include <vector>

#include "engine/OutsideAddress.h"
#include "localization/RichText.h"

namespace {

// Tags that are nested deeper are dropped, so that no text can overflow the stack.
constexpr size_t kDeepest = 256;

struct Node {
  QString Tag;  // empty for a piece of text
  QString Text;
  std::map<QString, QString> Attributes;
  std::vector<std::unique_ptr<Node>> Children;
};

// Entities are Qt's business: white space stays as written.
QString DecodeEntities(const QString& text) {
  static const QRegularExpression kEntity(QStringLiteral("&#?\\w+;"));
  QString result;
  qsizetype at = 0;
  for (auto found = kEntity.globalMatch(text); found.hasNext();) {
    const auto match = found.next();
    result += text.mid(at, match.capturedStart() - at);
    result += QTextDocumentFragment::fromHtml(match.captured()).toPlainText();
    at = match.capturedEnd();
  }
  return result + text.mid(at);
}

bool IsVoid(const QString& tag) {
  static const QStringList kVoid = {QStringLiteral("br"),   QStringLiteral("img"),  QStringLiteral("hr"),
                                    QStringLiteral("meta"), QStringLiteral("link"), QStringLiteral("input"),
                                    QStringLiteral("col"),  QStringLiteral("wbr")};
  return kVoid.contains(tag);
}

// Whether an element that is open ends where the other begins, though nobody closed it.
bool EndsAt(const QString& open, const QString& next) {
  const bool isCell = open == u"td" || open == u"th";
  if (next == u"tr") return isCell || open == u"tr";
  if (next == u"td" || next == u"th") return isCell;
  return (open == next && (open == u"li" || open == u"a")) ||
         (open == u"p" && (next == u"p" || next == u"ul" || next == u"ol" || next == u"table"));
}

std::unique_ptr<Node> ParseHtml(const QString& html) {
  static const QRegularExpression kPiece(
      QStringLiteral("<!--.*?(?:-->|$)|<![^>]*>|<(script|style|title)\\b.*?(?:</\\1\\s*>|$)|"
                     "<(?<end>/?)(?<tag>[a-zA-Z][a-zA-Z0-9]*+)(?<rest>(?:\"[^\"]*\"|'[^']*'|[^<>\"'])*+)>"),
      QRegularExpression::DotMatchesEverythingOption | QRegularExpression::CaseInsensitiveOption);
  static const QRegularExpression kAttribute(
      QStringLiteral("([\\w-]+)\\s*=\\s*(?:\"([^\"]*)\"|'([^']*)'|([^\\s\"'>]+))"));

  auto root = std::make_unique<Node>();
  std::vector<Node*> open = {root.get()};
  const auto add = [&](std::unique_ptr<Node> node) {
    open.back()->Children.push_back(std::move(node));
    return open.back()->Children.back().get();
  };
  const auto addText = [&](const QString& text) {
    if (text.isEmpty()) return;
    auto node = std::make_unique<Node>();
    node->Text = DecodeEntities(text);
    add(std::move(node));
  };
  qsizetype at = 0;
  for (auto found = kPiece.globalMatch(html); found.hasNext();) {
    const auto match = found.next();
    addText(html.mid(at, match.capturedStart() - at));
    at = match.capturedEnd();
    const QString tag = match.captured(QStringLiteral("tag")).toLower();
    if (tag.isEmpty()) continue;
    if (!match.captured(QStringLiteral("end")).isEmpty()) {
      const auto opened =
          std::find_if(open.rbegin(), open.rend(), [&](Node* node) { return node->Tag == tag; });
      if (opened != open.rend()) open.erase(std::next(opened).base(), open.end());
      continue;
    }
    while (EndsAt(open.back()->Tag, tag)) open.pop_back();
    auto node = std::make_unique<Node>();
    node->Tag = tag;
    for (auto values = kAttribute.globalMatch(match.captured(QStringLiteral("rest"))); values.hasNext();) {
      const auto value = values.next();
      node->Attributes.emplace(value.captured(1).toLower(),
                               DecodeEntities(value.captured(2) + value.captured(3) + value.captured(4)));
    }
    Node* const added = add(std::move(node));
    if (!IsVoid(tag) && open.size() < kDeepest) open.push_back(added);
  }
  addText(html.mid(at));
  return root;
}

// Whether the words of a link are an address themselves, but not the one that it leads to.
bool IsAnotherAddress(const QString& words, const QUrl& address) {
  static const QRegularExpression kMail(R"(^[^\s@/]+@[^\s@/]+$)");
  if (words.contains(kMail)) return words.compare(address.path(), Qt::CaseInsensitive) != 0;
  const QString host = QUrl(OutsideAddress::Complete(words)).host();
  const QString site = host.startsWith("www.") ? host.sliced(4) : host;
  return !site.isEmpty() && !('.' + address.host()).endsWith('.' + site);
}

class Converter {
 public:
  explicit Converter(int smallestSize) : smallestSize_(smallestSize) {}
  // Converts what an operator has written. It is to look like the words around it, so colours and sizes go.
  Converter() = default;

  QString ProcessChildren(const Node& node) const {
    QString result;
    for (const auto& child : node.Children) result += ProcessNode(*child);
    return result;
  }

 private:
  QString ProcessNode(const Node& node) const {
    if (node.Tag.isEmpty()) {
      return QString(node.Text).replace(u'<', QStringLiteral("&lt;")).replace(u'>', QStringLiteral("&gt;"));
    }
    if (node.Tag == u"br") return QStringLiteral("\n");
    if (node.Tag == u"ul" || node.Tag == u"ol") return u'\n' + List(node);
    if (node.Tag == u"table") return u'\n' + Table(node);
    if (node.Tag == u"img") {
      const auto source = node.Attributes.find(QStringLiteral("src"));
      return QStringLiteral("[圖片: %1]")
          .arg(source == node.Attributes.end() ? QStringLiteral("未知圖片") : source->second);
    }
    const QString children = ProcessChildren(node);
    if (const QString style = StyleOf(node.Tag); !style.isEmpty())
      return QStringLiteral("<%1>%2</%1>").arg(style, children);
    if (node.Tag == u"p") return QStringLiteral("\n\n") + children.trimmed();
    if (node.Tag == u"span" && smallestSize_) return Span(node, children);
    if (node.Tag == u"a" && !smallestSize_) return Link(node, children);
    return children;
  }

  QString StyleOf(const QString& tag) const {
    static const QRegularExpression kHeading("^h[1-6]$");
    if (tag == u"b" || tag == u"i" || tag == u"u") return tag;
    if (smallestSize_) return {};
    if (tag == u"strong" || tag.contains(kHeading)) return QStringLiteral("b");
    return tag == u"em" ? QStringLiteral("i") : QString();
  }

  static QString Link(const Node& node, const QString& label) {
    const auto found = node.Attributes.find(QStringLiteral("href"));
    if (found == node.Attributes.end() || !OutsideAddress::MayOpen(found->second)) return label;
    const QUrl url(OutsideAddress::Complete(found->second));
    const QString address = QString::fromLatin1(url.toEncoded());
    const QString link = QStringLiteral("<a href=%1>%2</a>").arg(address, label);
    return IsAnotherAddress(RichText::ToPlainText(label).trimmed(), url) ? link + " (" + address + ')' : link;
  }

  QString List(const Node& node) const {
    QString lines;
    int number = 0;
    for (const auto& item : node.Children) {
      if (item->Tag != u"li") continue;
      lines += node.Tag == u"ol" ? QStringLiteral("%1. ").arg(++number) : QStringLiteral("• ");
      lines += ProcessChildren(*item).trimmed() + u'\n';
    }
    return lines;
  }

  // A table inside a cell stands in that cell only: repeated, it would multiply with every level.
  QString Table(const Node& node) const {
    QString lines;
    for (const auto& child : node.Children)
      lines += child->Tag == u"tr" ? Cells(*child) + u'\n' : Table(*child);
    return lines;
  }

  QString Cells(const Node& node) const {
    constexpr int kWidth = 15;
    QString line;
    for (const auto& child : node.Children) {
      const bool isCell = child->Tag == u"td" || child->Tag == u"th";
      const QString words = isCell ? ProcessChildren(*child).trimmed() : Cells(*child);
      if (smallestSize_) {
        line += isCell ? words.leftJustified(kWidth) : words;
      } else {
        line += line.isEmpty() || words.isEmpty() ? words : " · " + words;
      }
    }
    return line;
  }

  QString Span(const Node& node, QString text) const {
    static const auto expression = [](const char* pattern) {
      return QRegularExpression(QLatin1String(pattern), QRegularExpression::CaseInsensitiveOption);
    };
    static const auto kSize = expression(R"(font-size\s*:\s*(\d+)px)");
    static const auto kColor = expression(R"(color\s*:\s*rgb\s*\(\s*(\d+),\s*(\d+),\s*(\d+)\s*\))");

    const auto found = node.Attributes.find(QStringLiteral("style"));
    const QString style = found == node.Attributes.end() ? QString() : found->second;
    if (const auto size = kSize.match(style); size.hasMatch()) {
      const int pixels = std::max(size.captured(1).toInt(), *smallestSize_);
      text = QStringLiteral("<size=%1>%2</size>").arg(QString::number(pixels), text);
    }
    // A colour that was chosen for its own background may be unreadable on ours.
    if (style.contains(QStringLiteral("background-color"))) return text;
    if (const auto color = kColor.match(style); color.hasMatch()) {
      QString code = QStringLiteral("#");
      for (const int channel : {1, 2, 3}) {
        code += QString::number(color.captured(channel).toInt(), 16).toUpper().rightJustified(2, u'0');
      }
      text = QStringLiteral("<color=%1>%2</color>").arg(code, text);
    }
    return text;
  }

  std::optional<int> smallestSize_;
};

// The link's number or address as a player can type it elsewhere. Empty for a place within the site.
QString AddressOf(const QString& link) {
  static const QRegularExpression kNumberOrMail("^(?:mailto|tel):([^?]+)",
                                                QRegularExpression::CaseInsensitiveOption);
  if (const auto found = kNumberOrMail.match(link); found.hasMatch())
    return QUrl::fromPercentEncoding(found.captured(1).toUtf8());
  return OutsideAddress::MayOpen(link) ? link : QString();
}

QString DigitsOf(const QString& text) {
  QString digits;
  for (const QChar letter : text) {
    if (letter.isDigit()) digits += QString::number(letter.digitValue());
  }
  return digits;
}

bool Names(const QString& words, const QString& address) {
  const QString host = address.section("://", -1);
  if (words.contains(host.endsWith('/') ? host.chopped(1) : host, Qt::CaseInsensitive)) return true;
  // A phone number may be written with blanks or dashes, and without its country.
  constexpr int kTellingDigits = 8;
  return std::ranges::none_of(address, [](QChar letter) { return letter.isLetter(); }) &&
         DigitsOf(words).contains(DigitsOf(address).right(kTellingDigits));
}

// "here" becomes "here (help@site.example)", and a link that names its address stays.
QString WithAddresses(const QString& html) {
  static const QRegularExpression kLink(
      R"~(<a\s[^<>]*?\bhref\s*=\s*(?|"([^<>"]*)"|'([^<>']*)'|["']?([^"'\s<>]+))[^<>]*>)~"
      R"(((?:(?!<a\s).)*?)</a\s*>)",
      QRegularExpression::DotMatchesEverythingOption | QRegularExpression::CaseInsensitiveOption);
  QString result;
  qsizetype at = 0;
  for (auto links = kLink.globalMatch(html); links.hasNext();) {
    const auto link = links.next();
    const QString address = AddressOf(link.captured(1).trimmed());
    const QString words = link.captured(2);
    result += html.mid(at, link.capturedStart() - at) + words;
    if (!Names(words, address)) result += " (" + address + ')';
    at = link.capturedEnd();
  }
  return result + html.mid(at);
}

QRegularExpression Expression(const QString& pattern) {
  // Tags that begin and end a line, besides those that the converter knows.
  return QRegularExpression(
      QString(pattern).replace("BOX", "article|blockquote|center|d[dt]|div|h[1-6]|section"),
      QRegularExpression::CaseInsensitiveOption);
}

// In a page the breaks and blanks of the source mean nothing beside a tag that breaks the line, and a break
// elsewhere is a blank. Lines that were typed stay, also where some end in "<br>".
QString WithoutBreaksOfSource(QString html) {
  static const auto kBlock = Expression("<(p|[uo]l|table|BOX)\\b");
  static const auto kTypedBreak = Expression(R"((<br\b[^<>]*>)[^\S\n]*\n)");
  static const auto kAfterTag = Expression(R"((<(br|/?(p|[uo]l|li|table|t[rdh]|BOX))\b[^<>]*>)\s+)");
  static const auto kBeforeTag = Expression(R"((?<!\s)\s++(?=<(br|/?(p|[uo]l|li|table|t[rdh]|BOX))\b))");
  static const auto kBreak = Expression(R"((?<!\s)[^\S\n]*+\n\s*)");
  if (!html.contains(kBlock)) return html.replace(kTypedBreak, "\\1");
  if (html.contains("<pre", Qt::CaseInsensitive)) return html;
  return html.replace(kAfterTag, "\\1").remove(kBeforeTag).replace(kBreak, " ");
}

// Leaves pictures out, and gives each paragraph, heading and <div> lines of its own.
QString BlocksInLines(const QString& html) {
  static const auto kPicture = Expression("<img\\b[^>]*>");
  static const auto kWordsBeforeBox =
      Expression(R"(([^\s>]|</(a|b|color|em|font|i|size|span|strong|u)>)[^\S\n]*\K(?=<(BOX)\b))");
  static const auto kParagraphBeforeOthers = Expression(R"(</p\s*>\s*+(?!$|</|<(p|br|ul|ol|table)\b))");
  static const auto kBoxEnd = Expression(R"(</(BOX)\s*>\K)");
  return WithoutBreaksOfSource(html)
      .remove(kPicture)
      .replace(kWordsBeforeBox, "<br>")
      .replace(kParagraphBeforeOthers, "</p><br><br>")
      .replace(kBoxEnd, "<br>");
}

QString AsWritten(const QString& html) {
  return Converter().ProcessChildren(*ParseHtml(HtmlToRichText::WithTypedAddresses(html))).trimmed();
}

QString WithoutEmptyLines(QString text) {
  static const QRegularExpression kEmptyLines("\\n\\s*\\n");
  return text.replace(kEmptyLines, "\n\n");
}

}  // namespace

bool HtmlToRichText::IsHtml(const QString& content) {
  // A "<" that finds no ">" in its line is skipped with all that follows there: no tag that begins later in
  // the line can end either.
  static const QRegularExpression kMarkup(R"(<\s*(?!color)\w++[^>\n]*+(*SKIP)>)",
                                          QRegularExpression::CaseInsensitiveOption);
  static const QRegularExpression kEntity(R"(&(#\d+|#x[\da-f]+|[a-z]+\d*);)",
                                          QRegularExpression::CaseInsensitiveOption);
  return content.contains(kMarkup) || content.contains(kEntity);
}

QString HtmlToRichText::WithTypedAddresses(QString html) {
  static const QRegularExpression kAddress(R"(<((?:mailto:)?[\w+-]++(?:[.@]|://)[^<>\s]+)>)");
  return html.replace(kAddress, "&lt;\\1&gt;");
}

QString HtmlToRichText::ConvertHtmlToRichText(const QString& html, int fontSize) {
  return Converter(fontSize).ProcessChildren(*ParseHtml(html)).trimmed();
}

QString HtmlToRichText::WithLinks(const QString& saved) {
  // Some editors save their tags escaped. Words in angle brackets that end no tag are what was typed.
  static const auto kSavedTag = Expression(R"(&lt;(/[a-z][a-z\d]*\s*|br\s*/?)&gt;)");
  const QString text = saved.contains(kSavedTag) ? DecodeEntities(saved) : saved;
  // The text library's own markup stays as it is, but for links: they are looked at in either.
  if (!text.contains("<a ", Qt::CaseInsensitive) && !IsHtml(RichText::ToPlainText(text))) return text;
  static const auto kHeading = Expression("(?=<h[1-6]\\b)");
  return WithoutEmptyLines(AsWritten(BlocksInLines(text).replace(kHeading, "<br><br>")));
}

QString HtmlToRichText::ToPlainText(const QString& html) {
  QString text = html;
  for (int layer = 0; layer < 2; ++layer)
    text = RichText::ToPlainText(AsWritten(WithAddresses(BlocksInLines(text))));
  return WithoutEmptyLines(text);
}
