/*
 * Fills one button of a group from a data record and decides which of its pictures is seen.
 * SetData runs a chain of setters and then starts SetAnim, which finishes later. The sprite serves
 * as the fallback, while the addressed picture, the GIF and the animation may arrive at different
 * times; their setters call ShowOneIcon at once and again on completion, so visibility follows
 * what has really come.
 */
#include "ui/floating/UICollapseButtonDraggableChild.h"

#include "core/assets/FilePathMgr.h"
#include "engine/Console.h"
#include "ui/widgets/UIPrefabSheet.h"

REGISTER_COMPONENT(UICollapseButtonDraggableChild);

using Child = UICollapseButtonDraggableChild;

void Child::OnCreate() {
  clicks_ = ButtonComponent->Clicked.Subscribe([this] {
    // Copied first, because the action may lead to new data that replaces onClcikAction_ while it
    // runs.
    if (const auto action = onClcikAction_) action();
  });
}

void Child::SetData(const UIButtonDraggableData& data) {
  isClear_ = false;
  IconGlyph->SetText(data.IconName);
  // The sprite is set before the address, so that an empty address puts up the new sprite and not
  // the previous one.
  SetKey(data.Key)
      .SetNoCollapse(data.IsNoCollapse)
      .SetClick(data.OnClickAction)
      .SetName(data.NameText)
      .SetContent(data.ContentText)
      .SetNumberReddot(data.ReddotText)
      .SetReddot(false)
      .SetCountdown(data.Countdown, data.CountdownEndAction)
      .SetIcon(data.IconSprite)
      .SetIconFromUrl(data.ImgUrl)
      .SetGifImage(data.GifImageUrl);
  Forget("a floating button's animation", SetAnim(data.AnimAddresableName));
}

void Child::Clear() {
  SetData({});
  // This has to follow SetData, which marks the button as filled.
  isClear_ = true;
}

Child& Child::SetKey(const QString& key) {
  // The finger came down on another button.
  if (std::exchange(key_, key) != key) ButtonComponent->CancelClick();
  return *this;
}

Child& Child::SetNoCollapse(bool isNoCollapse) {
  isNoCollapse_ = isNoCollapse;
  return *this;
}

Child& Child::SetClick(std::function<void()> action) {
  onClcikAction_ = std::move(action);
  return *this;
}

Child& Child::SetName(const QString& name) {
  NameText->SetText(name);
  return *this;
}

Child& Child::SetContent(const QString& content) {
  ContentText->SetText(content);
  return *this;
}

Child& Child::SetNumberReddot(const QString& reddotText) {
  NumberReddotText->SetText(reddotText);
  return *this;
}

Child& Child::SetReddot(bool isShow) {
  Reddot->setVisible(isShow);
  return *this;
}

Child& Child::SetCountdown(int64_t countDown, std::function<void()> countDownEndAction) {
  const auto deadline = CountDown::AtUnixMilliseconds(countDown);
  CountdownText->Start(deadline);
  // The end has a countdown of its own, because the text's countdown rests while the button is folded away.
  countdownEnd_.Start(deadline, [](auto) {}, std::move(countDownEndAction));
  // Read after Start, so that the text shows only if this deadline is really running.
  CountdownText->setVisible(CountdownText->IsRunning());
  return *this;
}

Child& Child::SetIcon(const Sprite& sprite) {
  Icon->SetFallback(sprite.Url);
  // While an address is in use only the fallback changes here; SetIconFromUrl then decides about
  // the picture itself.
  if (Icon->Url().isEmpty()) ShowBuiltInSprite();
  return *this;
}

void Child::ShowBuiltInSprite() {
  // When the sprite is already up, a refill with the same data doesn't clear it and set it again.
  if (Icon->Url().isEmpty() && Icon->Source() == Icon->Fallback()) return;
  Icon->Clear();
  Icon->SetSource(Icon->Fallback());
}

Child& Child::SetIconFromUrl(const QString& url) {
  if (url.isEmpty()) {
    ShowBuiltInSprite();
  } else {
    const QString address = FilePathMgr::GetFloatButtonImaegPath(url);
    const auto done = [this, address](bool isShown) {
      if (!isShown) Console::Error(QStringLiteral("載入浮層按鈕圖片錯誤 URL:") + address);
      ShowOneIcon();
    };
    Icon->Load(address, {.Done = done});
  }
  // The load may still be under way, so visibility is settled now and once more in the callback.
  ShowOneIcon();
  return *this;
}

Child& Child::SetGifImage(const QString& url) {
  // The same address is left alone only while the GIF has a state; at None it is loaded again.
  if (std::exchange(gifUrl_, url) == url && GifIcon->NowState() != GifImage::PlayState::None) return *this;
  if (url.isEmpty()) {
    GifIcon->Clear();
  } else {
    GifIcon->SetGifFromUrl(FilePathMgr::GetFloatButtonImaegPath(url), false, true, false,
                           [this] { ShowOneIcon(); });
  }
  ShowOneIcon();
  return *this;
}

// Begin comes after the check for the same name, so repeating a name lets its load go on, while
// another name, even an empty one, makes the earlier load stale. The name is taken by value
// because it must outlive the wait.
Task<> Child::SetAnim(QString name) {
  if (anim_ && anim_->objectName() == name) co_return;
  const auto load = animLoads_.Begin();
  if (anim_) std::exchange(anim_, nullptr)->Destroy();
  ShowOneIcon();
  if (name.isEmpty()) co_return;
  // A holder for each load: a late animation finds its own one gone.
  anim_ = new SceneObject(AnimNode.Get());
  anim_->setObjectName(name);
  anim_->setSize(AnimNode->size());
  const bool isLoaded = co_await UIPrefabSheet::LoadInstantiate(anim_.data(), name);
  // During the wait a newer call may have put its own holder into anim_, which this one must not
  // touch.
  if (!load.IsLatest() || !IsAlive()) co_return;
  // Dropping the holder also lets a later call with the same name try again, since the check at
  // the top no longer matches.
  if (!isLoaded) std::exchange(anim_, nullptr)->Destroy();
  ShowOneIcon();
}

// The built-in icon stands in for what is missing, so that no button is ever blank.
void Child::ShowOneIcon() {
  // An animation that has ended still shows its last frame, and so counts.
  const GifImage::PlayState gif = GifIcon->NowState();
  const bool hasGif = gif != GifImage::PlayState::None && gif != GifImage::PlayState::Loading;
  // A holder without children is still loading, so it doesn't count as moving yet.
  const bool moves = hasGif || (anim_ && !anim_->childItems().isEmpty());
  // The icon hides only if something moves and no addressed picture is shown. With a GIF playing
  // and the address still loading it is hidden; once that picture is Shown, it becomes visible
  // too.
  Icon->setVisible(!moves || (!Icon->Url().isEmpty() && Icon->GetStatus() == PictureSlot::Shown));
  GifIcon->Object()->SetActive(!gifUrl_.isEmpty());
  movesProperty_.Set(moves);
}
