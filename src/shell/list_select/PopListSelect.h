/*
 * Declares a popup whose mode follows from the SetData overload that is called. A single choice
 * lives in SelectedIndex and a multiple one in SelectedIndexList, and the click handlers branch on
 * CurrentModelType. SetData is meant to run once for each popup, since Fill adds to Units without
 * emptying it.
 */
#pragma once

// Lets the player choose one row of a list, or several. A confirmation reports the choice, when it is a new
// one, and then closes.

#include "engine/Clock.h"
#include "engine/scene/Property.h"
#include "engine/scene/Scene.h"
#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextFieldItem.h"
#include "shell/list_select/PopListSelectUnit.h"

class PopListSelect : public SceneComponent {
 public:
  enum class ModelType { Single, Multiple };
  using SingleChoice = std::function<void(const QString& text, int index)>;
  using MultipleChoice = std::function<void(const std::vector<int>& indexes)>;  // in the order of choosing

  Part<QQuickItem> SearchObj{this, "SearchObj"};
  // This field and its clear button may be absent from the template, so each use tests them first.
  Part<TextFieldItem> SearchInputField{this, "SearchInputField", Optional};
  Part<ButtonItem> ClearSearchInputFieldButton{this, "ClearSearchInputFieldButton", Optional};
  Part<TemplateItem> UnitTemplate{this, "UnitTemplate"};
  Part<ScrollViewItem> ScrollRect{this, "ScrollRect"};
  Part<QQuickItem> Content{this, "Content"};
  Part<TextItem> TitleText{this, "TitleText"};
  Part<ButtonItem> SelectButton{this, "SelectButton"};
  Part<ButtonItem> CloseButton{this, "CloseButton"};
  Part<ButtonItem> BackgroundCloseButton{this, "BackgroundButton"};

  void SetData(ListSelectRequest request, SingleChoice onSelected, std::function<void()> onClose);
  void SetData(ListSelectRequest request, MultipleChoice onMultipleSelected, std::function<void()> onClose);

 protected:
  void OnCreate() override;
  // The waiting confirmation holds a bare this, so it has to go when the popup does.
  void OnDestroy() override { confirmation_.reset(); }

 private:
  void Fill(ListSelectRequest request, std::function<void()> onClose);
  int StartRow() const;
  void SetScrollRect(int index);
  // Also refuses -1, the value for no choice, and any index while there are no rows.
  bool IsRow(int index) const { return index >= 0 && index < std::ssize(Units); }
  void Select(int index);
  void Toggle(int index);

  void ClickUnit(int index);
  void ClickSelectButton();
  void ClickCloseButton();
  void FilterSearchInputField(const QString& text);
  void ClickClearSearchInputField();

  ListSelectRequest request_;
  ModelType CurrentModelType = ModelType::Single;
  // In the order of request_.Items. A search hides rows but doesn't remove them, so the indexes
  // stay valid.
  std::vector<std::shared_ptr<PopListSelectUnit>> Units;
  int SelectedIndex = -1;
  // Used in multiple choice only. Toggle keeps each row in it at most once.
  std::vector<int> SelectedIndexList;
  SingleChoice OnSelected;
  MultipleChoice OnMultipleSelected;
  std::function<void()> OnClose;
  // Set by the first tap that confirms. While it is set, no second timer starts.
  std::optional<ClockTimer> confirmation_;
  std::vector<Subscription> subscriptions_;
  Property<bool> multipleProperty_{this, "multiple"};
  Property<int> rowCountProperty_{this, "rowCount"};
};
