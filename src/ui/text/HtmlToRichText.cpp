#include "ui/text/HtmlToRichText.h"

#include <QRegularExpression>
#include <QTextDocumentFragment>
#include <map>
#include <memory>
#include <vector>

#include "localization/RichText.h"

namespace {

// What is nested deeper loses its tags, so that no text can overflow the stack.
constexpr size_t kDeepest = 256;

struct Node {
  QString Tag;  // empty for text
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
    if (node.Tag == u"span") return Span(node, children);
    return children;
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
      const int pixels = std::max(size.captured(1).toInt(), smallestSize_);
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

  int smallestSize_;
};

}  // namespace

QString HtmlToRichText::ConvertHtmlToRichText(const QString& html, int fontSize) {
  return Converter(fontSize).ProcessChildren(*ParseHtml(html)).trimmed();
}

QString HtmlToRichText::InLines(QString html) {
  static const QRegularExpression kPicture("<img\\b[^>]*>", QRegularExpression::CaseInsensitiveOption);
  static const QRegularExpression kBlockEnd("</(div|h[1-6])\\s*>", QRegularExpression::CaseInsensitiveOption);
  return html.remove(kPicture).replace(kBlockEnd, "<br>");
}

QString HtmlToRichText::ToPlainText(const QString& html) {
  static const QRegularExpression kEmptyLines("\\n\\s*\\n");
  QString text = html;
  for (int layer = 0; layer < 2; ++layer)
    text = RichText::ToPlainText(ConvertHtmlToRichText(InLines(text), 0));
  return text.replace(kEmptyLines, "\n\n");
}
