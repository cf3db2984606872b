#include "ui/widgets/NoticeController.h"

#include <QFontMetricsF>

#include "ui/text/TextExtensions.h"

REGISTER_COMPONENT(NoticeController);

namespace {

// Em spaces: the width of a tab would depend on where it stands.
const QString kGap(3, QChar(0x2003));
// After a stall the band goes on from where it stood.
constexpr double kLongestStep = 0.1;

// The width of the notice with the blanks at its end, which the text's own width leaves out.
double WidthOf(const QString& content, const TextItem& text) {
  return QFontMetricsF(text.font()).horizontalAdvance(content);
}

}  // namespace

void NoticeController::OnCreate() {
  closeClicks_ = CloseBtn->Clicked.Subscribe([this] { ClickCloseBtn(); });
  QObject::connect(MaskNoticeRect.Get(), &QQuickItem::widthChanged, Object(),
                   [this, alive = weak_from_this()] {
                     if (!alive.expired() && IsAlive()) InitSetMsgText();
                   });
}

void NoticeController::SetData(const QStringList& contents, std::function<void()> closeAction) {
  if (contents.isEmpty()) return;
  contents_.clear();
  closeAction_ = std::move(closeAction);
  closableProperty_.Set(false);
  for (QString notice : contents) {
    notice = TextExtensions::GetLegalUnicode(notice.remove(u'\n').remove(u'\r').replace(u'\t', u' '));
    // Filling a text ends only because every notice adds width.
    if (WidthOf(notice.trimmed(), *MsgTexts.All().front()) > 0) contents_ += notice + kGap;
  }
  InitSetMsgText();
}

void NoticeController::ClickCloseBtn() {
  if (const auto action = closeAction_) action();
}

void NoticeController::InitSetMsgText() {
  for (size_t index = 0; index < MsgTexts.All().size(); ++index) SetMsgText(index, index == 0);
  UpdateRunning();
}

void NoticeController::SetMsgText(size_t index, bool isFirst) {
  const auto texts = MsgTexts.All();
  if (index >= texts.size()) return;
  TextItem& text = *texts[index];
  if (contents_.isEmpty()) return text.SetText({});
  const TextItem& before = *texts[(index + texts.size() - 1) % texts.size()];
  text.setX(isFirst ? 0 : before.x() + before.width());
  QString band;
  do {
    if (++charIndex_ >= contents_.size()) charIndex_ = 0;
    band += contents_[charIndex_];
  } while (WidthOf(band, text) < MaskNoticeRect->width());
  text.SetText(band);
  text.setWidth(WidthOf(band, text));
}

void NoticeController::UpdateRunning() {
  frames_.Stop();
  if (!IsEnabled() || contents_.isEmpty() || MaskNoticeRect->width() <= 0) return;
  frames_.Start(Object(), [this](double seconds) { Move(std::min(seconds, kLongestStep)); });
}

void NoticeController::Move(double seconds) {
  const auto texts = MsgTexts.All();
  for (TextItem* text : texts) text->setX(text->x() - Speed * seconds);
  for (size_t index = 0; index < texts.size(); ++index) {
    if (texts[index]->x() + texts[index]->width() <= 0) SetMsgText(index, false);
  }
}
