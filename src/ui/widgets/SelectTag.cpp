/*
 * Keeps a tag's selection, text, value and picture; the setters return the tag, so that calls can
 * be chained. A tap goes through OnClick, which runs the click action and then selects the tag,
 * while SetSelect by itself runs no action.
 */
#include "ui/widgets/SelectTag.h"

REGISTER_COMPONENT(SelectTag);

void SelectTag::OnCreate() {
  clicks_ = Button->Clicked.Subscribe([this] { OnClick(); });
}

void SelectTag::OnClick() {
  // The action may destroy this tag, so the pointer holds its memory until IsAlive has been asked.
  const auto kept = shared_from_this();
  // A copy is called, because the action may replace ClickAction through SetData while it runs.
  if (const Action action = ClickAction; action && !isSelected_) action(*this);
  // Selecting comes last, so an action that deselects a whole group can include this tag.
  if (IsAlive()) SetSelect(true);
}

SelectTag& SelectTag::SetData(const QString& text, Action clickAction, std::any value, bool isSelect,
                              bool isShowFail) {
  ClickAction = std::move(clickAction);
  Value = std::move(value);
  showFailProperty_.Set(isShowFail);
  return SetText(text).SetSelect(isSelect);
}

SelectTag& SelectTag::SetText(const QString& text) {
  Text->SetText(text);
  return *this;
}

SelectTag& SelectTag::SetSelect(bool isSelect) {
  isSelected_ = isSelect;
  selectedProperty_.Set(isSelect);
  return *this;
}

SelectTag& SelectTag::SetImage(const QString& url) {
  Image->Clear();
  if (url.isEmpty()) return *this;
  // The picture may come after the tag is gone, so weak is asked before anything of the tag is
  // touched.
  const auto fit = [this, weak = weak_from_this()](bool isShown) {
    if (!isShown || weak.expired() || !IsAlive()) return;
    pictureAspectProperty_.Set(static_cast<double>(Image->Image().width()) / Image->Image().height());
  };
  Image->Load(url, {.Done = fit});
  return *this;
}

SelectTag& SelectTag::SetIndex(int index) {
  Index = index;
  return *this;
}

SelectTag& SelectTag::Show() {
  Object()->SetActive(true);
  return *this;
}

SelectTag& SelectTag::Hide() {
  Object()->SetActive(false);
  return *this;
}

void SelectTag::LogWrongType(const std::type_info& wanted) const {
  Console::Error(QStringLiteral("[Fail] Convert Type Fail. Msg: %1 is no %2. ST: SelectTag::GetData")
                     .arg(QLatin1String(Value.type().name()), QLatin1String(wanted.name())));
}
