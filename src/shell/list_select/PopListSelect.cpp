/*
 * Opens the list-select popup, fills it and reports what the player chose. Both DialogManager
 * methods go through OpenList, which hands the request to SetData once the popup exists. SetData
 * stores the callback and lets Fill build one row per item, and only then marks the rows selected
 * at first, because Select and Toggle index into Units. A tap on a row comes back through
 * ClickUnit, and the confirm button or the tap timer ends in ClickSelectButton, which reports and
 * closes.
 */
#include "shell/list_select/PopListSelect.h"

#include <QRegularExpression>

#include "localization/MessageLibrary.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/TextExtensions.h"

REGISTER_COMPONENT(PopListSelect);

namespace {

// Long enough for the player to see which row he has hit.
constexpr int kConfirmDelayMilliseconds = 200;

// Choice is SingleChoice or MultipleChoice, and its type alone picks the SetData overload and with
// it the mode of the popup.
template <class Choice>
void OpenList(DialogManager& manager, ListSelectRequest request, Choice onChosen,
              DialogManager::Action closeAction) {
  const auto setUp = [request = std::move(request), onChosen](PopListSelect& popup,
                                                              DialogManager::Action close) {
    // The lambda isn't mutable, so its captures are const and the request and the callback are
    // copied here. Only close can be moved.
    popup.SetData(request, onChosen, std::move(close));
  };
  Forget("opening a list",
         manager.Open<PopListSelect>(DialogManager::PopListSelectAssetsName, std::move(closeAction), setUp));
}

}  // namespace

void DialogManager::ShowListSelectPopPrompt(ListSelectRequest request, PopListSelect::SingleChoice onSelect,
                                            Action closeAction) {
  OpenList(*this, std::move(request), std::move(onSelect), std::move(closeAction));
}

void DialogManager::ShowListSelectMultiplePopPrompt(ListSelectRequest request,
                                                    PopListSelect::MultipleChoice onMultipleSelected,
                                                    Action closeAction) {
  OpenList(*this, std::move(request), std::move(onMultipleSelected), std::move(closeAction));
}

void PopListSelect::OnCreate() {
  const auto keep = [this](Subscription subscription) { subscriptions_.push_back(std::move(subscription)); };
  keep(SelectButton->Clicked.Subscribe([this] { ClickSelectButton(); }));
  keep(CloseButton->Clicked.Subscribe([this] { ClickCloseButton(); }));
  keep(BackgroundCloseButton->Clicked.Subscribe([this] { ClickCloseButton(); }));
  if (SearchInputField) {
    keep(SearchInputField->ValueChanged.Subscribe([this](const QString&) {
      // The filter reads the field again instead of the signal's argument, so it works on the text
      // as this call leaves it.
      TextExtensions::SetInputFieldText(SearchInputField.Get());
      FilterSearchInputField(SearchInputField->Text());
    }));
  }
  if (ClearSearchInputFieldButton) {
    ClearSearchInputFieldButton->setVisible(false);
    keep(ClearSearchInputFieldButton->Clicked.Subscribe([this] { ClickClearSearchInputField(); }));
  }
}

void PopListSelect::SetData(ListSelectRequest request, SingleChoice onSelected,
                            std::function<void()> onClose) {
  OnSelected = std::move(onSelected);
  SelectButton->setVisible(!request.ImmConfirm);
  // The request is moved away here. The lines below have to read request_, not the parameter.
  Fill(std::move(request), std::move(onClose));
  // The confirm button needs a selected row. Where a tap confirms, only a row that was chosen before is
  // marked.
  const bool isMarked = !request_.ImmConfirm || IsRow(request_.StartIndex);
  if (isMarked && !Units.empty()) Select(StartRow());
}

void PopListSelect::SetData(ListSelectRequest request, MultipleChoice onMultipleSelected,
                            std::function<void()> onClose) {
  CurrentModelType = ModelType::Multiple;
  OnMultipleSelected = std::move(onMultipleSelected);
  multipleProperty_.Set(true);
  Fill(std::move(request), std::move(onClose));
  for (const int index : request_.Selecteds) {
    // An index outside the list is skipped. Each row should be named once, because Toggle flips
    // it: {2, 2} would leave row 2 unselected.
    if (IsRow(index)) Toggle(index);
  }
}

void PopListSelect::Fill(ListSelectRequest request, std::function<void()> onClose) {
  request_ = std::move(request);
  OnClose = std::move(onClose);
  TitleText->SetText(request_.Title);
  SelectButton->SetCaption(request_.ConfirmString.isEmpty() ? MessageLibrary::GetTextString("Confirm")
                                                            : request_.ConfirmString);
  SearchObj->setVisible(request_.ShowSearch);
  rowCountProperty_.Set(static_cast<int>(request_.Items.size()));
  // An empty list has to stop here: StartRow would clamp to an upper bound of -1, and
  // SetScrollRect would divide by zero and index into no rows.
  if (request_.Items.empty()) return Console::Warning(QStringLiteral("PopListSelect Have No Items To Show"));

  for (const PopListSelectUnitData& item : request_.Items) {
    const auto unit = Scene::Make<PopListSelectUnit>(*UnitTemplate, Content.Get());
    // The size before the push is the index of the new row, so a row's index, its place in Units
    // and its place in request_.Items are the same.
    unit->SetData(static_cast<int>(Units.size()), item, [this](int index) { ClickUnit(index); });
    Units.push_back(unit);
  }
  SetScrollRect(StartRow());
}

// Needs at least one row. With 4 rows, a StartIndex of 9 gives 3 and one of -1 gives 0.
int PopListSelect::StartRow() const {
  return std::clamp(request_.StartIndex, 0, static_cast<int>(Units.size()) - 1);
}

void PopListSelect::SetScrollRect(int index) {
  // The rows were made just now, so their positions and the scroll range are right only after a
  // layout.
  LayOutNow(Object());
  const double share = static_cast<double>(index) / static_cast<double>(Units.size());
  // The share alone would leave the last rows of a long list under the edge.
  const QQuickItem* const row = Units[index]->Object();
  // The offset at which the row's lower edge meets that of the view. For the last of 10 rows of
  // 100 in a view of 400 with a range of 600, the share gives 540 but this gives 900 + 100 - 400 =
  // 600, which wins. For the first rows it is negative and the share wins.
  const double leastOffset = row->y() + row->height() - ScrollRect->InnerSize().height();
  ScrollRect->ScrollTo({0, std::max(share * ScrollRect->Range().y(), leastOffset)});
}

void PopListSelect::Select(int index) {
  // SelectedIndex is -1 before the first choice. Clearing before setting also keeps a row marked
  // that is selected twice.
  if (IsRow(SelectedIndex)) Units[SelectedIndex]->SetSelected(false);
  SelectedIndex = index;
  Units[index]->SetSelected(true);
}

void PopListSelect::Toggle(int index) {
  // A row that is dropped and chosen again moves to the end: {3, 1} becomes {1, 3} after two taps
  // on row 3.
  const bool wasSelected = std::erase(SelectedIndexList, index) > 0;
  if (!wasSelected) SelectedIndexList.push_back(index);
  Units[index]->SetSelected(!wasSelected);
}

void PopListSelect::ClickUnit(int index) {
  if (CurrentModelType == ModelType::Multiple) return Toggle(index);
  Select(index);
  // A search that hid the chosen row has disabled the button. The row tapped now is in view, so
  // the button may work again.
  SelectButton->SetInteractable(true);
  // Only the first tap starts the timer. A tap on another row during the delay moves the
  // selection, and that row is the one reported.
  if (request_.ImmConfirm && !confirmation_)
    confirmation_ =
        Clock::Instance().After(kConfirmDelayMilliseconds, CauseScope::Kept([this] { ClickSelectButton(); }));
}

void PopListSelect::ClickSelectButton() {
  // The callbacks may release the last other reference to the popup, so this one keeps it alive
  // until the method returns.
  const auto self = shared_from_this();
  // Without a chosen row a single choice neither reports nor closes.
  if (CurrentModelType == ModelType::Single && !IsRow(SelectedIndex)) return;
  Guarded("reporting a choice", [this] {
    if (CurrentModelType == ModelType::Multiple) {
      // The order doesn't matter here: {1, 3} at first and {3, 1} now is no new choice, while {1}
      // is.
      if (OnMultipleSelected && !std::ranges::is_permutation(request_.Selecteds, SelectedIndexList))
        OnMultipleSelected(SelectedIndexList);
      // Row 0 is always reported, because callers that have no choice yet start there, too.
    } else if (OnSelected && (SelectedIndex == 0 || SelectedIndex != request_.StartIndex)) {
      // With a StartIndex of 2, confirming row 2 only closes the popup, and confirming row 5 gets
      // here.
      OnSelected(request_.Items[SelectedIndex].ContentText, SelectedIndex);
    }
  });
  ClickCloseButton();
}

void PopListSelect::ClickCloseButton() {
  const auto self = shared_from_this();
  // The popup doesn't remove itself. It relies on the close action that was passed to SetData.
  if (OnClose) OnClose();
}

void PopListSelect::FilterSearchInputField(const QString& text) {
  if (ClearSearchInputFieldButton) ClearSearchInputFieldButton->setVisible(!text.isEmpty());
  // The search text is a regular expression, matched in lower case on both sides, so "b.t" finds
  // "Bet". A half-typed one such as "(" is invalid and leaves the rows as they were.
  const QRegularExpression wanted(text.toLower());
  if (!wanted.isValid()) return;
  for (const auto& unit : Units) unit->Object()->SetActive(unit->Text->Text().toLower().contains(wanted));
  // The button works only while the chosen row shows: the one row that a search leaves looks chosen, but the
  // choice may be another.
  if (CurrentModelType == ModelType::Single && IsRow(SelectedIndex))
    SelectButton->SetInteractable(Units[SelectedIndex]->Object()->IsActive());
}

void PopListSelect::ClickClearSearchInputField() {
  if (SearchInputField) {
    SearchInputField->SetText({});
    SearchInputField->Activate();
  }
  // Runs even where there is no search field. The empty pattern matches every row, so all of them
  // show again.
  FilterSearchInputField({});
}
