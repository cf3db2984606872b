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
  return (open == u"li" && next == u"li") ||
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

class Converter {
 public:
  explicit Converter(int smallestSize) : smallestSize_(smallestSize) {}
  // For words that look as those around them, but for their links.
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
    if (node.Tag == u"b" || node.Tag == u"i" || node.Tag == u"u") {
      return QStringLiteral("<%1>%2</%1>").arg(node.Tag, children);
    }
    if (node.Tag == u"p") return QStringLiteral("\n\n") + children.trimmed();
    if (node.Tag == u"span" && smallestSize_) return Span(node, children);
    if (node.Tag == u"a" && !smallestSize_) return Link(node, children);
    return children;
  }

  static QString Link(const Node& node, const QString& label) {
    const auto found = node.Attributes.find(QStringLiteral("href"));
    if (found == node.Attributes.end() || !OutsideAddress::MayOpen(found->second)) return label;
    const QUrl address(OutsideAddress::Complete(found->second));
    return QStringLiteral("<a href=%1>%2</a>").arg(QString::fromLatin1(address.toEncoded()), label);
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
      line += isCell ? ProcessChildren(*child).trimmed().leftJustified(kWidth) : Cells(*child);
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

// What a player can type elsewhere; empty for a place within the site.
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

// Leaves pictures out, and gives each paragraph, heading and <div> lines of its own.
QString BlocksInLines(QString html) {
  constexpr auto kIgnoreCase = QRegularExpression::CaseInsensitiveOption;
  static const QRegularExpression kPicture("<img\\b[^>]*>", kIgnoreCase);
  static const QRegularExpression kWordsBeforeBlock(
      R"(([^\s>]|</(a|b|em|font|i|span|strong|u)>)[^\S\n]*\K(?=<(div|h[1-6])\b))", kIgnoreCase);
  static const QRegularExpression kParagraphBeforeOthers(R"(</p\s*>\s*+(?!$|</|<(p|br|ul|ol|table)\b))",
                                                         kIgnoreCase);
  static const QRegularExpression kBlockEnd("</(div|h[1-6])\\s*>", kIgnoreCase);
  return html.remove(kPicture)
      .replace(kWordsBeforeBlock, "<br>")
      .replace(kParagraphBeforeOthers, "</p><br><br>")
      .replace(kBlockEnd, "<br>");
}

QString WithoutEmptyLines(QString text) {
  static const QRegularExpression kEmptyLines("\\n\\s*\\n");
  return text.replace(kEmptyLines, "\n\n");
}

}  // namespace

QString HtmlToRichText::ConvertHtmlToRichText(const QString& html, int fontSize) {
  return Converter(fontSize).ProcessChildren(*ParseHtml(html)).trimmed();
}

QString HtmlToRichText::InLines(const QString& html) {
  return WithAddresses(BlocksInLines(html));
}

QString HtmlToRichText::WithLinks(const QString& html) {
  return WithoutEmptyLines(Converter().ProcessChildren(*ParseHtml(BlocksInLines(html))).trimmed());
}

QString HtmlToRichText::ToPlainText(const QString& html) {
  QString text = html;
  for (int layer = 0; layer < 2; ++layer)
    text = RichText::ToPlainText(ConvertHtmlToRichText(InLines(text), 0));
  return WithoutEmptyLines(text);
}
