#pragma once

// A tag that can be selected and carries a value; with a picture it shows that in place of its text. A tap
// selects it: whoever gets the click action takes the selection from the others. Its template draws by the
// root's properties `selected`, `showFail` and `pictureAspect`.

#include <any>

#include "engine/scene/ButtonItem.h"
#include "engine/scene/Property.h"
#include "engine/scene/SceneComponent.h"
#include "engine/scene/TextItem.h"
#include "ui/pictures/PictureSlot.h"

class SelectTag : public SceneComponent {
 public:
  using Action = std::function<void(SelectTag&)>;

  Part<ButtonItem> Button{this, "Button"};
  Part<TextItem> Text{this, "Text"};
  Part<PictureSlot> Image{this, "Image", Optional};

  // Runs for a tap on the tag while it isn't selected.
  Action ClickAction;
  std::any Value;
  int Index = 0;

  SelectTag& SetData(const QString& text, Action clickAction, std::any value = {}, bool isSelect = false,
                     bool isShowFail = false);
  SelectTag& SetText(const QString& text);
  SelectTag& SetSelect(bool isSelect);
  SelectTag& SetImage(const QString& url);
  SelectTag& SetIndex(int index);
  SelectTag& Show();
  SelectTag& Hide();
  bool IsSelected() const { return isSelected_; }

  // The default, and an error in the log, for a value of another type. No value at all is a null pointer.
  template <class T>
  T GetData() const {
    if (const T* const value = std::any_cast<T>(&Value)) return *value;
    if (Value.has_value() || !std::is_constructible_v<T, std::nullptr_t>) LogWrongType(typeid(T));
    return T{};
  }

 protected:
  void OnCreate() override;

 private:
  void OnClick();
  void LogWrongType(const std::type_info& wanted) const;

  bool isSelected_ = false;
  Subscription clicks_;
  Property<bool> showFailProperty_{this, "showFail"};
  Property<bool> selectedProperty_{this, "selected"};
  Property<double> pictureAspectProperty_{this, "pictureAspect"};
};
