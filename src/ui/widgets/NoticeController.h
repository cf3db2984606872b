#pragma once

// Notices that run through a strip from right to left, over and over and without a gap. In a template it is a
// NoticeBar. They move only while they can be seen.
//
//   PanelNotice->SetData({first, second});

#include <QStringList>

#include "engine/scene/ButtonItem.h"
#include "engine/scene/Property.h"
#include "engine/scene/SceneComponent.h"
#include "engine/scene/Sight.h"
#include "engine/scene/TextItem.h"

class NoticeController : public SceneComponent {
 public:
  // Two or more, which take turns.
  PartList<TextItem> MsgTexts{this, "MsgText"};
  Part<QQuickItem> MaskNoticeRect{this, "MaskNoticeRect"};
  Part<ButtonItem> CloseBtn{this, "CloseBtn"};

  // Pixels a second.
  double Speed = 80;

  // Starts over with these notices and hides the close button. An empty list changes nothing; notices with
  // nothing to show leave the strip empty.
  void SetData(const QStringList& contents, std::function<void()> closeAction = {});
  void ClickCloseBtn();
  // Fills all texts anew and runs them from the strip's left end.
  void InitSetMsgText();
  // Fills one with the next notices and puts it behind the one before it, or first.
  void SetMsgText(size_t index, bool isFirst);

 protected:
  void OnCreate() override;
  void OnEnable() override { UpdateRunning(); }
  void OnDisable() override { UpdateRunning(); }

 private:
  void UpdateRunning();
  void Move(double seconds);

  QStringList contents_;
  qsizetype charIndex_ = 0;  // the index of the notice that was put into a text last
  std::function<void()> closeAction_;
  Subscription closeClicks_;
  FramesInSight frames_;
  Property<bool> closableProperty_{this, "closable"};
};
