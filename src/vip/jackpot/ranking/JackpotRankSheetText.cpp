/*
 * Lays the text out a second time to find where its last line ends, and moves the object there.
 * This happens at creation and whenever the words or the width change, since both can move the
 * line breaks.
 */
#include "vip/jackpot/ranking/JackpotRankSheetText.h"

#include <QTextLayout>

REGISTER_COMPONENT(JackpotRankSheetText);

namespace {

constexpr double kGapBehindText = 10;

double EndOfLastLine(const TextItem& text) {
  // QTextLayout handles a single paragraph, in which a line break has to be a line separator
  // instead of '\n'.
  QTextLayout layout(QString(text.Text()).replace('\n', QChar::LineSeparator), text.font());
  double end = 0;
  layout.beginLayout();
  for (QTextLine line = layout.createLine(); line.isValid(); line = layout.createLine()) {
    line.setLineWidth(text.width());
    // Each line overwrites the one before, so the last remains: widths of 120, 120 and 45 give 45,
    // and Place sets x to 55.
    end = line.naturalTextWidth();
  }
  layout.endLayout();
  return end;
}

}  // namespace

void JackpotRankSheetText::OnCreate() {
  const auto place = [this] { Place(); };
  // With connections_ as the context, Qt drops the connection when this component is destroyed, so
  // the lambda can't run on a dead object.
  QObject::connect(MainText.Get(), &TextItem::WordsChanged, &connections_, place);
  QObject::connect(MainText.Get(), &QQuickItem::widthChanged, &connections_, place);
  Place();
}

void JackpotRankSheetText::Place() {
  if (IsAlive() && !MainText->Text().isEmpty()) MainObjRect->setX(EndOfLastLine(*MainText) + kGapBehindText);
}
