/*
 * Exchanges a window's colours by writing to the properties of its items, and puts them back at
 * the end. The constructor notes the colours first, then has the library's colour table filled for
 * the other skin and pairs the two tables by key in opposites_. After the skin's refresh it writes
 * the exchanged values, and the destructor takes these steps back. The colour table is shared by
 * the whole program while the object lives.
 */
#include "support/look/OppositeSkin.h"

#include <private/qquicktext_p.h>

#include <QRegularExpression>

#include "localization/HtmlColor.h"
#include "localization/MessageLibrary.h"
#include "ui/Skin.h"

OppositeSkin::OppositeSkin(QQuickWindow& window) : ownTable_(MessageLibrary::TextColorData) {
  using enum VersionInfo::Skin;
  Collect(&window);
  Collect(window.contentItem());

  auto& worn = VersionSetup::Version.UseSkin;
  // UseSkin is changed for the next call alone and then gets its own value back.
  const auto own = std::exchange(worn, Skin::Instance().IsLight() ? Skin_FluorescentBlack : Skin_BlueWhite);
  MessageLibrary::Instance().InitializeDefaultTextColor();
  worn = own;
  // A key that the new table lacks keeps its colour. Where keys share a colour, the one visited
  // last decides.
  for (const auto& [key, colour] : std::as_const(ownTable_).asKeyValueRange())
    opposites_[ParseHtmlColor(colour).rgba()] =
        ParseHtmlColor(MessageLibrary::TextColorData.value(key, colour));
  Skin::Instance().Refresh();

  // Colours that a binding has changed already are set too, since code may have set another one over it.
  for (Painted& each : painted_) {
    const QVariant exchanged = Exchanged(each.Own);
    if (!each.Object || exchanged == each.Own) continue;
    const bool hasFollowed = each.Property.read(each.Object) != each.Own;
    // The noted text is old by now, and writing it would undo the words that a binding has just
    // set.
    if (hasFollowed && each.Own.typeId() == QMetaType::QString) continue;
    each.Property.write(each.Object, exchanged);
    each.Exchanged = exchanged;
  }
}

OppositeSkin::~OppositeSkin() {
  // Must come before the refresh, which can change values itself. Properties that were never
  // written have an invalid Exchanged and drop out here, as do those changed since.
  std::erase_if(painted_, [](const Painted& each) {
    return !each.Object || each.Property.read(each.Object) != each.Exchanged;
  });
  MessageLibrary::TextColorData = ownTable_;
  Skin::Instance().Refresh();
  for (const Painted& each : painted_) {
    if (each.Object) each.Property.write(each.Object, each.Own);
  }
}

void OppositeSkin::Collect(QObject* object) {
  const auto* const text = qobject_cast<QQuickText*>(object);
  const bool hasMarkup = text && text->textFormat() != QQuickText::PlainText;
  const QMetaObject& type = *object->metaObject();
  for (int i = 0; i < type.propertyCount(); ++i) {
    const QMetaProperty property = type.property(i);
    const bool isMarkup = hasMarkup && qstrcmp(property.name(), "text") == 0;
    if (property.isWritable() && (isMarkup || property.typeId() == QMetaType::QColor))
      painted_.push_back({object, property, property.read(object), {}});
  }
  if (const auto* item = qobject_cast<QQuickItem*>(object)) {
    for (QQuickItem* child : item->childItems()) {
      if (child->isVisible() && !child->inherits("QQuickWebEngineView")) Collect(child);
    }
  }
}

QVariant OppositeSkin::Exchanged(const QVariant& value) const {
  static const QRegularExpression kColour("#([0-9a-fA-F]{2})?[0-9a-fA-F]{6}\\b");
  if (value.typeId() == QMetaType::QColor) {
    const auto colour = value.value<QColor>();
    // A table colour made translucent isn't in the table itself: #80112233 gets the opposite of
    // #112233, at its own opacity.
    if (opposites_.contains(colour.rgba()) || !opposites_.contains(colour.rgb()))
      return opposites_.value(colour.rgba(), colour);
    QColor faded = opposites_[colour.rgb()];
    faded.setAlphaF(colour.alphaF());
    return faded;
  }
  QString markup = value.toString();
  for (const QRegularExpressionMatch& found : kColour.globalMatch(value.toString())) {
    const QColor colour(found.captured());
    const auto format = found.hasCaptured(1) ? QColor::HexArgb : QColor::HexRgb;
    // The new name is as long as the old, 7 or 9 characters, so the positions of later matches
    // stay right.
    if (const auto opposite = opposites_.constFind(colour.rgba()); opposite != opposites_.cend())
      markup.replace(found.capturedStart(), found.capturedLength(), opposite->name(format));
  }
  return markup;
}
