#pragma once

// A button of a floating group. The group keeps its buttons, and fills them anew when its list changes.

#include "engine/scene/Property.h"
#include "engine/scene/SceneComponent.h"
#include "ui/floating/DraggableButtonItem.h"
#include "ui/floating/UIButtonDraggableData.h"
#include "ui/pictures/GifImage.h"
#include "ui/pictures/PictureSlot.h"
#include "ui/text/CountdownText.h"

class UICollapseButtonDraggableChild : public SceneComponent {
 public:
  using Child = UICollapseButtonDraggableChild;

  Part<DraggableButtonItem> ButtonComponent{this, "ButtonComponent"};
  Part<TextItem> IconGlyph{this, "IconGlyph"};
  Part<PictureSlot> Icon{this, "Icon"};
  Part<GifImage> GifIcon{this, "GifIcon"};
  Part<QQuickItem> AnimNode{this, "AnimNode"};
  Part<TextItem> NameText{this, "NameText"};
  Part<::CountdownText> CountdownText{this, "CountdownText"};
  Part<TextItem> ContentText{this, "ContentText"};
  Part<QQuickItem> Reddot{this, "Reddot"};
  Part<TextItem> NumberReddotText{this, "NumberReddotText"};

  // Pictures and animations that it shows already play on; those on their way for older data are dropped.
  void SetData(const UIButtonDraggableData& data);
  // Gives up what it shows, runs and counts.
  void Clear();
  void Show() { Object()->SetActive(true); }
  void Hide() { Object()->SetActive(false); }

  Child& SetKey(const QString& key);
  Child& SetNoCollapse(bool isNoCollapse);
  Child& SetClick(std::function<void()> action);
  Child& SetName(const QString& name);
  Child& SetContent(const QString& content);
  Child& SetNumberReddot(const QString& reddotText);
  Child& SetReddot(bool isShow);
  // A deadline that has passed shows nothing and runs no action.
  Child& SetCountdown(int64_t countDown, std::function<void()> countDownEndAction);

  // The built-in icon stands in until one of the other three has come. An empty address or name takes that
  // one away.
  Child& SetIcon(const Sprite& sprite);
  Child& SetIconFromUrl(const QString& url);
  Child& SetGifImage(const QString& url);
  Task<> SetAnim(QString name);

  const QString& Key() const { return key_; }
  bool IsNoCollapse() const { return isNoCollapse_; }
  bool IsClear() const { return isClear_; }

 protected:
  void OnCreate() override;

 private:
  void ShowBuiltInSprite();
  void ShowOneIcon();

  QString key_;
  bool isNoCollapse_ = false;
  bool isClear_ = true;
  std::function<void()> onClcikAction_;
  QString gifUrl_;
  CountDown countdownEnd_;
  QPointer<SceneObject> anim_;  // named by its key
  LatestCall animLoads_;
  Subscription clicks_;
  Property<bool> movesProperty_{this, "moves"};
};
