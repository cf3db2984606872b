/*
 * Computes positions and sizes from measured text, pictures and scroll content, and writes them
 * straight to the items. It keeps no state, so a later change of the text or the target's width
 * has no effect until the next call.
 */
#include "ui/layout/UIMoneBehaviourUtils.h"

#include <private/qquicktext_p_p.h>

#include "engine/scene/PictureItem.h"
#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextItem.h"
#include "ui/layout/LayoutElementMax.h"

namespace {

// The rectangle of the text's last line, in the text's own coordinates.
QRectF LastLineOf(TextItem& text) {
  const QRectF whole = text.boundingRect();
  const QTextLayout& layout = QQuickTextPrivate::get(&text)->layout;
  if (layout.lineCount() == 0 || text.truncated()) return whole;
  const QTextLine line = layout.lineAt(layout.lineCount() - 1);
  // Room beside the line: a 100 wide line in a 300 wide text leaves 200, so it starts at 0, 100 or
  // 200 by alignment.
  const double free = whole.width() - line.naturalTextWidth();
  const QQuickText::HAlignment alignment = text.effectiveHAlign();
  const double left = alignment == QQuickText::AlignRight     ? free
                      : alignment == QQuickText::AlignHCenter ? free / 2
                                                              : 0;
  return {whole.left() + left, whole.bottom() - line.height(), line.naturalTextWidth(), line.height()};
}

}  // namespace

namespace UIMoneBehaviourUtils {

void SetImageScaling(const QQuickItem& targetRect, PictureItem& image) {
  // The width is copied now, since targetRect may be gone when the picture arrives. A 200 x 101
  // picture at width 100 comes to 50.5 and gets 50.
  const auto fit = [&image, width = targetRect.width()] {
    if (!image.HasPicture()) return;
    // Halves go to the even number.
    image.setSize({width, std::nearbyint(image.Image().height() * width / image.Image().width())});
  };
  if (image.HasPicture()) return fit();
  QObject::connect(&image, &PictureItem::PictureChanged, &image, fit, Qt::SingleShotConnection);
}

void UIFollowText(TextItem& text, QQuickItem& rect) {
  if (text.Text().isEmpty() || !rect.parentItem()) return;
  LayOutNow(rect.parentItem());
  text.forceLayout();
  const QRectF line = LastLineOf(text);
  // The position is a top edge, so half the height comes off: line centre 50 and height 20 give
  // 40, before mapping to the parent.
  rect.setPosition(text.mapToItem(rect.parentItem(), {line.right(), line.center().y() - rect.height() / 2}));
}

void ResizeObjectByTextLines(TextItem& text, LayoutElementMax& fixUIObj, double fixHeight,
                             const std::function<void(int)>& otherActByTextLines) {
  text.forceLayout();
  const int lines = std::max(1, text.lineCount());
  // Builds on the present minimum, so a repeated call adds again: 40 with 3 lines and a fixHeight
  // of 20 becomes 80, then 120.
  fixUIObj.SetMinHeight(fixUIObj.MinHeight() + (lines - 1) * fixHeight);
  if (otherActByTextLines) otherActByTextLines(lines);
}

void ScrollToChild(ScrollViewItem& scrollRect, const QQuickItem& target, double duration) {
  LayOutNow(scrollRect.Content());
  scrollRect.ScrollTo(target.mapToItem(scrollRect.Content(), {0, 0}), duration);
}

}  // namespace UIMoneBehaviourUtils
