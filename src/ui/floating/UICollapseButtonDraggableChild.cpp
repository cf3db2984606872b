#include "ui/floating/UICollapseButtonDraggableChild.h"

#include "core/assets/FilePathMgr.h"
#include "engine/Console.h"
#include "ui/widgets/UIPrefabSheet.h"

REGISTER_COMPONENT(UICollapseButtonDraggableChild);

using Child = UICollapseButtonDraggableChild;

void Child::OnCreate() {
  clicks_ = ButtonComponent->Clicked.Subscribe([this] {
    if (const auto action = onClcikAction_) action();
  });
}

void Child::SetData(const UIButtonDraggableData& data) {
  // The finger came down on another button.
  if (std::exchange(key_, data.Key) != data.Key) ButtonComponent->CancelClick();
  isClear_ = false;
  isNoCollapse_ = data.IsNoCollapse;
  SetClick(data.OnClickAction)
      .SetName(data.NameText)
      .SetContent(data.ContentText)
      .SetNumberReddot(data.ReddotText)
      .SetReddot(false)
      .SetCountdown(data.Countdown, data.CountdownEndAction);
  IconGlyph->SetText(data.IconName);
  SetIconFromUrl(data.ImgUrl, data.IconSprite);
  SetGifImage(data.GifImageUrl);
  Forget("a floating button's animation", SetAnim(data.AnimAddresableName));
  ShowOneIcon();
}

void Child::Clear() {
  SetData({});
  isClear_ = true;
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
  CountdownText->Start(CountDown::AtUnixMilliseconds(countDown), std::move(countDownEndAction));
  CountdownText->setVisible(CountdownText->IsRunning());
  return *this;
}

void Child::SetIconFromUrl(const QString& url, const Sprite& builtIn) {
  Icon->SetFallback(builtIn.Url);
  if (url.isEmpty()) {
    if (Icon->Url().isEmpty() && Icon->Source() == builtIn.Url) return;
    Icon->Clear();
    return Icon->SetSource(builtIn.Url);
  }
  const QString address = FilePathMgr::GetFloatButtonImaegPath(url);
  Icon->Load(address, {.Done = [address](bool isShown) {
               if (!isShown) Console::Error(QStringLiteral("載入浮層按鈕圖片錯誤 URL:") + address);
             }});
}

void Child::SetGifImage(const QString& url) {
  if (std::exchange(gifUrl_, url) == url && GifIcon->NowState() != GifImage::PlayState::None) return;
  if (url.isEmpty()) return GifIcon->Clear();
  GifIcon->SetGifFromUrl(FilePathMgr::GetFloatButtonImaegPath(url), false, true, false,
                         [this] { ShowOneIcon(); });
}

Task<> Child::SetAnim(QString name) {
  if (anim_ && anim_->objectName() == name) co_return;
  const auto load = animLoads_.Begin();
  if (anim_) std::exchange(anim_, nullptr)->Destroy();
  if (name.isEmpty()) co_return;
  // A holder for each load: a late animation finds its own one gone.
  anim_ = new SceneObject(AnimNode.Get());
  anim_->setObjectName(name);
  anim_->setSize(AnimNode->size());
  const bool isLoaded = co_await UIPrefabSheet::LoadInstantiate(anim_.data(), name);
  if (isLoaded || !load.IsLatest() || !IsAlive()) co_return;
  std::exchange(anim_, nullptr)->Destroy();
  ShowOneIcon();
}

// The built-in icon stands in for what is missing, so that no button is ever blank.
void Child::ShowOneIcon() {
  const bool moves = anim_ || GifIcon->NowState() == GifImage::PlayState::Playing;
  Icon->setVisible(!moves || !Icon->Url().isEmpty());
  GifIcon->Object()->SetActive(!gifUrl_.isEmpty());
  Object()->setProperty("moves", moves);
}
