/*
 * Judges the texts and touch areas that SeenItemsOf finds in a window and gives a line of text for
 * each fault. The constructor finishes the layout and takes the list once. Run then grabs a
 * picture of the window without its texts, and passes through the list in drawing order, so that
 * each text is compared with the grounds behind it and with the texts drawn before it. The checks
 * report through Fault, which drops what an item or something around it is exempt from.
 */
#include "support/look/LookCheck.h"

#include <private/qquickitem_p.h>
#include <private/qquicktext_p.h>
#include <private/qquickwindow_p.h>

#include <QFontInfo>
#include <QFontMetricsF>
#include <QQmlContext>
#include <QRegularExpression>

#include "engine/scene/ButtonItem.h"
#include "support/look/Contrast.h"
#include "support/look/Sight.h"
#include "ui/text/IconItem.h"

namespace {

constexpr double kLeastTouch = 44;
// In the window's units: a box that sticks out by 1.5 still counts as inside, one that sticks out
// by 1.6 doesn't.
constexpr double kSlack = 1.5;
// The share of a text that may lie on the worse parts of a picture or gradient.
constexpr double kWorstShare = 0.2;
// A longer text is prose. Its end may be cut off even if an amount stands in it.
constexpr int kLongestCaption = 40;

QString Described(const QRectF& box) {
  const QRect whole = box.toRect();
  return QStringLiteral("(%1, %2, %3 x %4)")
      .arg(whole.x())
      .arg(whole.y())
      .arg(whole.width())
      .arg(whole.height());
}

// Describes an item as in: Label Row/Amount "12.50" (16, 80, 40 x 10) in Rows.qml
QString Described(const SeenItem& seen) {
  QStringList names;
  QString file;
  // The walk goes outwards and prepends, so the three nearest names are kept with the outermost
  // first. The file is that of the nearest context that has one.
  for (const QQuickItem* item = seen.Item; item; item = item->parentItem()) {
    if (names.size() < 3 && !item->objectName().isEmpty()) names.prepend(item->objectName());
    if (const QQmlContext* context = qmlContext(item); context && file.isEmpty())
      file = context->baseUrl().fileName();
  }
  // QML adds a suffix to the class name of a component, so Card_QMLTYPE_12 is shown as Card.
  const QString type = QString(seen.Item->metaObject()->className()).section('_', 0, 0);
  const QString words = seen.Text ? " \"" + seen.Text->text().left(60).simplified() + '"' : QString();
  return type + ' ' + names.join('/') + words + ' ' + Described(seen.Whole) + " in " + file;
}

// The rule must match a whole word of lookExempt. An item without the property gives an empty
// string, which exempts it from nothing.
bool IsExempt(const QQuickItem* item, const char* rule) {
  for (; item; item = item->parentItem()) {
    if (item->property("lookExempt").toString().split(' ').contains(QLatin1String(rule))) return true;
  }
  return false;
}

// The button is asked too, since a label in a button that can't be used counts as disabled even
// while the items themselves are enabled.
bool IsDisabled(const QQuickItem* item) {
  for (; item; item = item->parentItem()) {
    const auto* const button = qobject_cast<const ButtonItem*>(item);
    if (!item->isEnabled() || (button && !button->IsInteractable())) return true;
  }
  return false;
}

bool IsIcon(const SeenItem& seen) {
  return qobject_cast<IconItem*>(seen.Item);
}

// Whether a text item paints its text. A bent or shaded text is painted by an effect in its place.
bool DrawsItself(const SeenItem& seen) {
  return seen.Text && seen.Item->flags().testFlag(QQuickItem::ItemHasContents);
}

bool Holds(const QRectF& outer, const QRectF& inner) {
  return outer.adjusted(-kSlack, -kSlack, kSlack, kSlack).contains(inner);
}

QString WordsOf(const QQuickText& text) {
  static const QRegularExpression kTag("<[^>]*>");
  if (text.textFormat() == QQuickText::PlainText) return text.text();
  // The line breaks must be turned before kTag removes the other tags, or the last word of one
  // line would run into the first of the next.
  return text.text()
      .replace("<br/>", "\n")
      .remove(kTag)
      .replace("&amp;", "&")
      .replace("&lt;", "<")
      .replace("&gt;", ">")
      .replace("&quot;", "\"");
}

// For a text that is already known to be truncated. With several lines it isn't worked out where
// the text ends, so an amount anywhere in a short caption counts as lost. On a single line the end
// is measured.
bool LosesAnAmount(const QQuickText& text) {
  // A figure behind a currency's sign counts, and so does a bare one with groups of two or three
  // digits: 12.50 and 1,250.00 do, 1.5 and 100 don't.
  static const QRegularExpression kAmount(
      R"((\p{Sc}|\bRp)[\s\x{A0}]?-?\d[\d.,]*|(?<![\d.])\d+([.,]\d{2,3})+(?![\d.]))");
  static const QRegularExpression kName("(Amount|Balance|Money)(Text|Label)?$");
  if (text.objectName().contains(kName)) return true;
  const QString words = WordsOf(text);
  if (text.lineCount() > 1) return words.size() <= kLongestCaption && words.contains(kAmount);
  const double room = text.width() - text.leftPadding() - text.rightPadding();
  // The characters left before the "…", which is the 1 taken off. If "Balance 1,250.00" is elided
  // to "Balance 1,2…", 11 are shown, and the amount from 8 to 16 is cut.
  const qsizetype shown = QFontMetricsF(text.font()).elidedText(words, Qt::ElideRight, room).size() - 1;
  for (const QRegularExpressionMatch& amount : kAmount.globalMatch(words)) {
    // An amount that is cut through is lost in any text. One that lies wholly behind the cut
    // counts only in a caption, not in prose.
    if (amount.capturedEnd() > shown && (amount.capturedStart() < shown || words.size() <= kLongestCaption))
      return true;
  }
  return false;
}

// The text's own colour and the colours of its markup.
QList<QColor> InksOf(const QQuickText& text) {
  // The look-behind leaves out background-color, which isn't an ink.
  static const QRegularExpression kColour(R"((?<!-)color[=:]\s*["']?(#[0-9a-fA-F]{6,8}))");
  QList<QColor> inks{text.color()};
  if (text.textFormat() == QQuickText::PlainText) return inks;
  for (const QRegularExpressionMatch& found : kColour.globalMatch(text.text()))
    inks << QColor(found.captured(1));
  return inks;
}

// Tells what is wrong with the words themselves, or null.
const char* SlipIn(const QString& words) {
  // The order matters, since only the first slip that matches is told. "100Bonus" lacks a space,
  // while "100K" passes because no small letter follows. "depositAmount" and "MAX_BET" are keys;
  // the look-behind spares words in paths, domains and handles.
  static const std::pair<QRegularExpression, const char*> kSlips[] = {
      {QRegularExpression(R"(</?[A-Za-z][^<>]*>|&[a-z]+;)"), "shows its markup"},
      {QRegularExpression(R"((\p{Sc}|\bRp)\s*\1)"), "has the currency's sign twice"},
      {QRegularExpression(R"((?<![\p{L}\d.,])\d[\d.,]*\p{Lu}\p{Ll})"), "lacks a space behind its figure"},
      {QRegularExpression(R"(\b([A-Za-z]{3,})\s+\1\b)", QRegularExpression::CaseInsensitiveOption),
       "has a word twice"},
      {QRegularExpression(R"((?<![\w/.@-])[a-z]{2,}([A-Z][a-z]|_[a-z])|\b[A-Z]+_[A-Z])"),
       "names something by its key"},
      {QRegularExpression(R"(\p{L}\s+[-–]$)"), "ends without its value"},
      {QRegularExpression(R"(\(\s*\)|,\s*,|\s[.,;](\s|$)|\b(null|undefined|NaN)\b)"), "has a gap"},
      {QRegularExpression(R"(\b1970\b|(?<![\d.,])0×)"), "tells what isn't there"},
  };
  for (const auto& [slip, what] : kSlips) {
    if (words.contains(slip)) return what;
  }
  return nullptr;
}

// Whether a text ends with the currency's sign with which the next one on its line begins.
bool RepeatsTheSign(const SeenItem& left, const SeenItem& right) {
  static const QRegularExpression kLast(R"((\p{Sc}|\bRp)\s*$)");
  constexpr double kNear = 40;
  // They are neighbours if the middle of the right text lies within the height of the left one and
  // the gap is small. So "Total Rp" with "Rp 500" 10 units to its right repeats the sign.
  const double gap = right.Whole.left() - left.Whole.right();
  const bool sharesLine =
      left.Whole.top() < right.Whole.center().y() && right.Whole.center().y() < left.Whole.bottom();
  const QRegularExpressionMatch sign = kLast.match(WordsOf(*left.Text));
  return sharesLine && gap > -kSlack && gap < kNear && sign.hasMatch() &&
         WordsOf(*right.Text).trimmed().startsWith(sign.captured(1));
}

class LookCheck {
 public:
  explicit LookCheck(QQuickWindow& window) : window_(window), seen_(SeenAfterLayout(window)) {}

  QStringList Run() {
    // The grab clears a flag that DrawsItself reads, so it has to be over, with the flags
    // restored, before the loop starts.
    const QImage grounds = GrabWithoutTexts();
    for (auto seen = seen_.cbegin(); seen != seen_.cend(); ++seen) {
      if (!seen->Text) CheckTouch(*seen);
      if (!DrawsItself(*seen)) continue;
      CheckContrast(*seen, grounds);
      // An icon has no words to judge, and the rectangle of a turned text is larger than its
      // letters, so both are judged by contrast alone.
      if (IsIcon(*seen) || !seen->IsUpright) continue;
      CheckWords(*seen);
      CheckCut(*seen);
      CheckPlace(*seen);
      // Stopping at the text itself takes each pair once and lays the fault on the upper of the
      // two.
      for (auto under = seen_.cbegin(); under != seen; ++under) CheckOverlap(*seen, *under);
    }
    return faults_;
  }

 private:
  // The items of rows and columns get their places only before a frame is drawn, so the layout is done first.
  static std::vector<SeenItem> SeenAfterLayout(QQuickWindow& window) {
    QQuickWindowPrivate::get(&window)->polishItems();
    return SeenItemsOf(window);
  }

  QImage GrabWithoutTexts() {
    std::vector<QQuickItem*> texts;
    // Only items that have the flag now are collected, so that draw(true) doesn't switch on a text
    // that an effect paints.
    for (const SeenItem& seen : seen_) {
      if (DrawsItself(seen)) texts.push_back(seen.Item);
    }
    const auto draw = [&](bool drawn) {
      for (QQuickItem* text : texts) {
        text->setFlag(QQuickItem::ItemHasContents, drawn);
        // Marks the content as changed, so that the next frame takes the flag into account.
        QQuickItemPrivate::get(text)->dirty(QQuickItemPrivate::Content);
      }
    };
    draw(false);
    const QImage grounds = window_.grabWindow();
    draw(true);
    // On a dense screen the grab has more pixels than the window has units, such as 800 x 1600 for
    // 400 x 800. Scaled down, it can be read at the coordinates of the Open regions.
    return grounds.scaled(window_.size());
  }

  void CheckTouch(const SeenItem& seen) {
    const QSizeF size = seen.Item->size();
    // Half a unit is left for rounding: 43.5 passes, 43.4 doesn't.
    if (std::min(size.width(), size.height()) < kLeastTouch - 0.5) Fault("touch", seen, "is under 44");
  }

  void CheckWords(const SeenItem& seen) {
    if (const char* const slip = SlipIn(WordsOf(*seen.Text))) Fault("words", seen, slip);
    // All texts are searched, not just those drawn earlier, because the drawing order doesn't tell
    // which one stands to the left.
    for (const SeenItem& left : seen_) {
      if (DrawsItself(left) && !IsIcon(left) && RepeatsTheSign(left, seen))
        Fault("words", seen, "repeats the currency's sign");
    }
  }

  void CheckCut(const SeenItem& seen) {
    const QQuickText& text = *seen.Text;
    if (text.truncated() && LosesAnAmount(text)) Fault("amount", seen, "is elided");
    // Without an elide mode nothing marks the missing end, and with a content width under 1 not
    // even the "…" can be seen.
    if (text.truncated() && (text.elideMode() == QQuickText::ElideNone || text.contentWidth() < 1)) {
      Fault("cut", seen, "ends early without \"…\"");
    } else if (!Holds(seen.Clipped, seen.Scrolled)) {
      // Compared with Scrolled, not Whole, because what a view has scrolled away can be reached. A
      // text 100 wide in a plain clip of 80 is a fault; in a view of 80 that scrolls sideways both
      // parts are 80.
      Fault("cut", seen, "is clipped to " + Described(seen.Clipped));
    }
  }

  void CheckPlace(const SeenItem& seen) {
    if (!Holds(QRectF(QPointF(), window_.size()), seen.Clipped))
      return Fault("outside", seen, "leaves the window");
    // The search ends at a scrolling view, so a scrolled text isn't measured against a card
    // outside that view.
    const QQuickItem* const plate = PlateAround(seen.Item);
    if (!plate) return;
    const QRectF card = plate->mapRectToScene(plate->boundingRect());
    // A caption may hang beside a plain rectangle, but never beside a card.
    const bool belongsInside =
        card.intersects(seen.Clipped) || QByteArray(plate->metaObject()->className()).startsWith("Card_");
    if (belongsInside && !Holds(card, seen.Clipped))
      Fault("outside", seen, "leaves its card " + Described(card));
  }

  void CheckOverlap(const SeenItem& seen, const SeenItem& under) {
    if (!DrawsItself(under) || IsIcon(under) || !under.IsUpright) return;
    // Open leaves out what is covered, so a text hidden by a plate between the two doesn't count
    // as overlapped.
    const QRect shared = (seen.Open & under.Open).boundingRect();
    // The lower text's exemption is asked here, as Fault asks only for the upper one. Either is
    // enough.
    if (std::min(shared.width(), shared.height()) > kSlack && !IsExempt(under.Item, "overlap"))
      Fault("overlap", seen, "lies on " + Described(under));
  }

  void CheckContrast(const SeenItem& seen, const QImage& grounds) {
    const QQuickText& text = *seen.Text;
    // An icon that is even slightly translucent passes as decoration.
    const bool isOrnament = IsIcon(seen) && seen.Opacity * text.color().alphaF() < 0.99;
    if (isOrnament || IsDisabled(seen.Item)) return;
    const int size = QFontInfo(text.font()).pixelSize();
    const bool isLarge = IsIcon(seen) || size >= (text.font().weight() >= QFont::DemiBold ? 19 : 24);
    const double least = isLarge ? kLeastContrastOfLargeText : kLeastContrast;

    // Counts the colours behind the text at every third pixel of its open parts in both
    // directions. Where no pixel is sampled, such as outside the window, no fault can follow.
    QHash<QRgb, int> behind;
    int samples = 0;
    for (const QRect& part : seen.Open & grounds.rect()) {
      for (int y = part.top(); y <= part.bottom(); y += 3) {
        for (int x = part.left(); x <= part.right(); x += 3, ++samples) ++behind[grounds.pixel(x, y)];
      }
    }
    for (QColor ink : InksOf(text)) {
      // An outline that stands out from the ink keeps the letters legible on whatever lies behind.
      if (text.style() == QQuickText::Outline && ContrastOf(ink, text.styleColor()) >= least) continue;
      // The opacity of the items around the text goes into the ink, and ContrastOf then lays that
      // ink over each ground.
      ink.setAlphaF(ink.alphaF() * static_cast<float>(seen.Opacity));
      int faint = 0;
      std::pair<int, QRgb> commonest;
      for (const auto& [ground, count] : behind.asKeyValueRange()) {
        if (ContrastOf(ink, ground) >= least) continue;
        faint += count;
        // Pairs compare by their count first, so the fault names the most frequent of the grounds
        // that fail.
        commonest = std::max(commonest, {count, ground});
      }
      // Of 500 samples, 100 may be too faint; with 101 the text is at fault. Only the first ink
      // that fails is told.
      if (faint <= samples * kWorstShare) continue;
      const QColor ground(commonest.second);
      return Fault("contrast", seen,
                   QStringLiteral("has %1 of %2: %3 on %4")
                       .arg(ContrastOf(ink, ground), 0, 'f', 2)
                       .arg(least)
                       .arg(LaidOver(ink, ground).name(), ground.name()));
    }
  }

  void Fault(const char* rule, const SeenItem& seen, const QString& what) {
    if (!IsExempt(seen.Item, rule)) faults_ << QLatin1String(rule) + ": " + Described(seen) + ' ' + what;
  }

  QQuickWindow& window_;
  // Bare pointers, so the window's items must stay alive during the check.
  const std::vector<SeenItem> seen_;
  QStringList faults_;
};

}  // namespace

QStringList LookFaultsOf(QQuickWindow& window) {
  return LookCheck(window).Run();
}
