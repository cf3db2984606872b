/*
 * Turns the program's markup into runs of equally styled text and shows them through a TextItem.
 * Parse does the reading for both ToPlainText and Show; Show then sets plain text where no run has
 * a style, or else HTML that is cut into parts. Link codes are percent-encoded on the way into the
 * HTML, and LinkAt decodes them again, so the two steps must stay a pair.
 */
#include "localization/RichText.h"

#include <QRegularExpression>
#include <QUrl>

#include "engine/scene/TextItem.h"
#include "engine/scene/TextParts.h"
#include "localization/HtmlColor.h"

namespace {

// Tags that stand within so many others are ignored, because every run of text carries all open tags.
constexpr size_t kMostOpenTags = 256;

struct Tag {
  QString Name;
  QString Value;
};

// Parse applies the open tags from the outermost to the innermost, so the inner colour, size or
// link overwrites the outer.
void Apply(const Tag& tag, RichText::Run& run) {
  if (tag.Name == u"b") run.Bold = true;
  if (tag.Name == u"i") run.Italic = true;
  if (tag.Name == u"u") run.Underline = true;
  if (tag.Name == u"color") run.Color = tag.Value;
  // A value that is no number gives 0, which stands for the element's own size.
  if (tag.Name == u"size") run.Size = tag.Value.toInt();
  if (tag.Name == u"a") run.Link = tag.Value;
}

QString ToHtml(const RichText::Run& run) {
  // Escaping comes first; otherwise it would also escape the line break tags put in here.
  QString html = run.Text.toHtmlEscaped().replace(u'\n', QStringLiteral("<br/>"));
  const auto wrap = [&](const QString& begin, const char* end) { html = begin + html + QLatin1String(end); };
  if (run.Underline) wrap(QStringLiteral("<u>"), "</u>");
  if (run.Italic) wrap(QStringLiteral("<i>"), "</i>");
  if (run.Bold) wrap(QStringLiteral("<b>"), "</b>");
  if (run.Size) wrap(QStringLiteral("<span style=\"font-size:%1px\">").arg(run.Size), "</span>");
  // Writes the parsed colour's name and not the tag's own value. A colour that can't be parsed
  // adds no tag.
  if (ParseHtmlColor(run.Color).isValid()) {
    wrap(QStringLiteral("<font color=\"%1\">").arg(ParseHtmlColor(run.Color).name()), "</font>");
  }
  // The link is percent-encoded, since only one of Qt's two renderers reads entities in a tag.
  const QString code = QString::fromLatin1(QUrl::toPercentEncoding(run.Link));
  if (!code.isEmpty()) wrap(QStringLiteral("<a href=\"%1\">").arg(code), "</a>");
  return html;
}

// Packs the runs into parts of limited length, counted in letters without markup. With a limit of
// 10, two runs of 6 letters make two parts, as 6 + 6 exceeds 10. Each piece gets its complete tags
// from ToHtml, so no tag spans two parts.
QStringList ToHtmlParts(const std::vector<RichText::Run>& runs, qsizetype lettersAtOnce) {
  QStringList parts{QString()};
  qsizetype letters = 0;
  for (RichText::Run run : runs) {
    bool isCut = false;
    for (const QString& piece : TextParts::Split(run.Text, lettersAtOnce)) {
      // exchange() gives false for a run's first piece and true for the later ones, so each later
      // piece starts a new part.
      if (std::exchange(isCut, true) || letters + piece.size() > lettersAtOnce) {
        parts += QString();
        letters = 0;
      }
      letters += piece.size();
      run.Text = piece;
      parts.back() += ToHtml(run);
    }
  }
  return parts;
}

}  // namespace

std::vector<RichText::Run> RichText::Parse(const QString& text) {
  // Names match in lower case only. A link's closing quote must equal its opening one, or both are
  // absent.
  static const QRegularExpression kTag(QStringLiteral(
      "<(?:(?<name>[biu])|(?<name2>color|size)=\"?(?<value>[^>\\s\"]+)\"?|"
      "(?<link>a) href=(?<quote>[\"']?)(?<code>[^>\\s]+?)\\k<quote>|/(?<end>[biua]|color|size))>"));
  std::vector<Run> runs;
  std::vector<Tag> open;
  const auto addText = [&](qsizetype begin, qsizetype end) {
    if (begin == end) return;
    // Brackets are decoded after the tags have been found, so an escaped bracket can't start a
    // tag.
    Run run{text.mid(begin, end - begin).replace("&lt;", "<").replace("&gt;", ">")};
    for (const auto& tag : open) Apply(tag, run);
    runs.push_back(std::move(run));
  };
  qsizetype at = 0;
  for (auto found = kTag.globalMatch(text); found.hasNext();) {
    const auto match = found.next();
    addText(at, match.capturedStart());
    at = match.capturedEnd();
    if (const QString end = match.captured(QStringLiteral("end")); !end.isEmpty()) {
      const auto opened =
          std::find_if(open.rbegin(), open.rend(), [&](const Tag& tag) { return tag.Name == end; });
      // Closes the innermost open tag of that name and leaves the others open, even if they were
      // opened later. The step by std::next is needed because base() points one element past the
      // reverse iterator's. An end tag without a beginning just vanishes from the text.
      if (opened != open.rend()) open.erase(std::next(opened).base());
    } else if (open.size() < kMostOpenTags) {
      // Only one alternative of the pattern has matched and the other captures are empty, so
      // joining them gives the one that is set.
      open.push_back({match.captured(QStringLiteral("name")) + match.captured(QStringLiteral("name2")) +
                          match.captured(QStringLiteral("link")),
                      match.captured(QStringLiteral("value")) + match.captured(QStringLiteral("code"))});
    }
  }
  addText(at, text.size());
  return runs;
}

QString RichText::ToPlainText(const QString& text) {
  QString plain;
  for (const auto& run : Parse(text)) plain += run.Text;
  return plain;
}

void RichText::Show(TextItem& element, const QString& text) {
  const auto runs = Parse(text);
  // A run that equals one made from its text alone has no style. Empty text has no runs and counts
  // as plain.
  const bool isPlain =
      std::all_of(runs.begin(), runs.end(), [](const Run& run) { return run == Run{run.Text}; });
  if (isPlain) return element.SetText(ToPlainText(text));
  // The lighter of Qt's two renderers knows no sizes in pixels.
  const bool hasSizes = std::any_of(runs.begin(), runs.end(), [](const Run& run) { return run.Size > 0; });
  element.SetMarkup(ToHtmlParts(runs, element.LettersAtOnce()),
                    hasSizes ? QQuickText::RichText : QQuickText::StyledText);
}

QString RichText::LinkAt(const TextItem& element, QPointF point) {
  return QUrl::fromPercentEncoding(element.linkAt(point.x(), point.y()).toUtf8());
}
