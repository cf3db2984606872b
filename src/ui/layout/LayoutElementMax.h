/*
 * Declares an item that reports a wished size and leaves the real one to whoever places it.
 * Children declared in QML go into an inner content box, whose extent feeds Fit together with the
 * bounds. The bounds share one change signal, BoundsChanged, so a changed bound leads to a new
 * fit.
 */
#pragma once

// An item whose implicit size is its content's, within bounds. Content that fills it names its wish itself:
//
//     LayoutElementMax { maxHeight: 300; preferredHeight: form.implicitHeight
//         ScrollView { id: form; anchors.fill: parent } }

#include <functional>

#include "engine/scene/ContentBox.h"

class LayoutElementMax : public QQuickItem {
  Q_OBJECT
  Q_PROPERTY(QQmlListProperty<QObject> content READ ContentData)
  Q_CLASSINFO("DefaultProperty", "content")
  // -1 is "not set".
  Q_PROPERTY(double preferredWidth MEMBER preferredWidth_ NOTIFY BoundsChanged)
  Q_PROPERTY(double preferredHeight MEMBER preferredHeight_ NOTIFY BoundsChanged)
  Q_PROPERTY(double minWidth MEMBER minWidth_ NOTIFY BoundsChanged)
  Q_PROPERTY(double minHeight MEMBER minHeight_ NOTIFY BoundsChanged)
  Q_PROPERTY(double maxWidth MEMBER maxWidth_ NOTIFY BoundsChanged)
  Q_PROPERTY(double maxHeight MEMBER maxHeight_ NOTIFY BoundsChanged)
  Q_PROPERTY(bool autoMinWidthByParent MEMBER autoMinWidthByParent_ NOTIFY BoundsChanged)
  Q_PROPERTY(bool autoMinHeightByParent MEMBER autoMinHeightByParent_ NOTIFY BoundsChanged)

 public:
  explicit LayoutElementMax(QQuickItem* parent = nullptr);
  ~LayoutElementMax() override;

  double MinHeight() const { return minHeight_; }
  double MaxWidth() const { return maxWidth_; }
  double MaxHeight() const { return maxHeight_; }
  // Goes through the property system, because a plain write to minHeight_ would emit no
  // BoundsChanged and leave the implicit height stale.
  void SetMinHeight(double height) { setProperty("minHeight", height); }
  void SetMaxHeight(double height) { setProperty("maxHeight", height); }
  // Holds one function; a second call replaces the first.
  void SetOnRectSizeChangedAction(std::function<void(QSizeF)> action) { sizeChanged_ = std::move(action); }

 Q_SIGNALS:
  void BoundsChanged();

 protected:
  void componentComplete() override;
  void geometryChange(const QRectF& now, const QRectF& before) override;

 private:
  QQmlListProperty<QObject> ContentData() { return content_->Data(); }
  void Fit();

  ContentBox* content_;
  // Any negative value counts as not set, and the content's extent is used instead.
  double preferredWidth_ = -1;
  double preferredHeight_ = -1;
  double minWidth_ = 0;
  double minHeight_ = 0;
  double maxWidth_ = -1;
  double maxHeight_ = -1;
  // While set, the parent's width replaces minWidth_ as the lower bound; maxWidth_ still caps the
  // result.
  bool autoMinWidthByParent_ = false;
  bool autoMinHeightByParent_ = false;
  std::function<void(QSizeF)> sizeChanged_;
};
