/*
 * Cuts marked-up text into chunks and hands the list of open tags on from each chunk to the next,
 * so the chunks must be fixed in the order of the text.
 */
#include "messages/legal/RichTextChunks.h"

#include <QRegularExpression>
#include <vector>

namespace {

struct OpenTag {
  QString Name;
  QString Text;
};

QString FixRichTextTags(const QString& chunk, std::vector<OpenTag>& openTags) {
  static const QRegularExpression kTag(QStringLiteral(R"(<(/?)(\w+)(=[^>]*)?>)"));
  static const QStringList kFormatting = {"b", "i", "u", "color", "size"};

  QString fixed;
  for (const OpenTag& tag : openTags) fixed += tag.Text;
  fixed += chunk;
  for (const QRegularExpressionMatch& tag : kTag.globalMatch(chunk)) {
    const QString name = tag.captured(2).toLower();
    if (!kFormatting.contains(name)) continue;
    if (tag.captured(1).isEmpty()) {
      openTags.push_back({name, tag.captured()});
    } else if (const auto opened =
                   std::ranges::find(openTags.rbegin(), openTags.rend(), name, &OpenTag::Name);
               opened != openTags.rend()) {
      // A closing tag ends the latest open tag of its name, even if others were opened after it.
      // The base of the next reverse iterator points at that same element.
      openTags.erase(std::next(opened).base());
    }
  }
  for (auto tag = openTags.rbegin(); tag != openTags.rend(); ++tag) fixed += "</" + tag->Name + '>';
  // The open tags are updated even if the chunk comes out empty, so a tag opened in it still holds
  // in the next one.
  return QString(chunk).remove(kTag).trimmed().isEmpty() ? QString() : fixed;
}

}  // namespace

QStringList RichTextChunks::SmartSplitRichText(const QString& input, qsizetype maxLength) {
  QStringList chunks;
  std::vector<OpenTag> openTags;
  for (qsizetype start = 0, end = 0; start < input.size(); start = end) {
    end = std::min(start + maxLength, input.size());
    // With maxLength 5, "<b>abc</b>d" is first cut at 5, then moved behind the ">" at 9, which
    // gives "<b>abc</b>" and "d".
    if (const qsizetype tagEnd = input.indexOf('>', end); tagEnd >= 0) end = tagEnd + 1;
    // A character of two code units must not be split between chunks.
    if (end < input.size() && input[end].isLowSurrogate()) ++end;
    chunks << FixRichTextTags(input.mid(start, end - start), openTags);
  }
  return chunks;
}
