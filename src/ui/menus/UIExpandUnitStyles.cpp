/*
 * Draws two kinds of menu record. InitializeView subscribes to the button and then draws through
 * RecordUnit, which calls Show again at each refresh; the tap needs no renewal then, because it
 * looks up the record when it happens.
 */
#include "ui/menus/UIExpandUnitStyles.h"

#include "engine/Console.h"

REGISTER_COMPONENT(UIExpandUnitStyle01);
REGISTER_COMPONENT(UIExpandUnitStyle02);

namespace {

template <class ViewData>
Subscription OpenByTap(ButtonItem& button, const ExpandEntry& entry) {
  // Captures the entry and not its record, so that a tap after UpdateViewData runs the new action.
  // The ViewData must be of the type named here, or the any_cast in GetViewData throws.
  return button.Clicked.Subscribe([entry] {
    const ViewData* const record = entry ? entry->GetViewData<ViewData>() : nullptr;
    if (record && record->OnClickAction) record->OnClickAction();
  });
}

}  // namespace

void UIExpandUnitStyle01::InitializeView() {
  taps_ = OpenByTap<UIExpandUnitStyle01ViewData>(*UnitButton, BindData());
  RecordUnit::InitializeView();
}

void UIExpandUnitStyle01::Show(const UIExpandUnitStyle01ViewData& record) {
  const auto show = [](PictureItem& picture, const QUrl& source, const char* name) {
    // With an empty source the picture is left as it was, also at a refresh.
    if (!source.isEmpty()) return picture.SetSource(source);
    Console::Warning(QStringLiteral("[Warning] UIExpandUnitStyle01 - %1 is null.").arg(QLatin1String(name)));
  };
  NameText->SetText(record.Name);
  if (ReddotObj) ReddotObj->setVisible(record.IsShowReddot);
  BackgroundImageGradient->SetImageColor(record.BackgroundImageColor01, record.BackgroundImageColor02);
  show(*TextureImage, record.TextureImage, "TextureImage");
  show(*IconImage, record.IconImage, "IconImage");
}

void UIExpandUnitStyle02::InitializeView() {
  taps_ = OpenByTap<UIExpandUnitStyle02ViewData>(*UnitButton, BindData());
  RecordUnit::InitializeView();
}

void UIExpandUnitStyle02::Show(const UIExpandUnitStyle02ViewData& record) {
  NameText->SetText(record.Name);
  // A count of 3 shows "3"; 0 or less empties the text and hides the badge.
  TipText->SetText(record.TipCount > 0 ? QString::number(record.TipCount) : QString());
  TipObject->setVisible(record.TipCount > 0);
  // IconImage wins when a record has both; the path is used only without it.
  if (!record.IconImage.isEmpty()) {
    IconImage->Clear();
    IconImage->SetSource(record.IconImage);
  } else if (!record.IconImagePath.isEmpty()) {
    IconImage->Load(record.IconImagePath);
  } else {
    Console::Warning(QStringLiteral("[Warning] UIExpandUnitStyle02 - IconImagePath is null"));
  }
}
