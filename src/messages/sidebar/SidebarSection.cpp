#include "messages/sidebar/SidebarSection.h"

class SidebarRow : public UIComponent {
 public:
  Part<ButtonItem> ClickAreaButton{this, "ClickAreaButton"};
  Part<TextItem> NameText{this, "NameText"};
  Property<QString> Icon{this, "icon"};
  Property<bool> HasTip{this, "tip"};
  Action ClickAction;

 protected:
  void OnCreate() override {
    OnTap(ClickAreaButton, [this] { Action{ClickAction}(); });
  }
};

REGISTER_COMPONENT(SidebarRow);

void SidebarListSection::ShowEntries(const std::vector<Entry>& entries) {
  while (rows_.size() < entries.size())
    rows_.push_back(Scene::Make<SidebarRow>(*rowTemplate_, rowTemplate_->parentItem()));
  for (size_t i = 0; i < rows_.size(); ++i) rows_[i]->Object()->SetActive(i < entries.size());
  for (size_t i = 0; i < entries.size(); ++i) {
    SidebarRow& row = *rows_[i];
    row.Object()->setObjectName(entries[i].Key);
    row.NameText->SetText(entries[i].Name);
    row.Icon.Set(entries[i].Icon);
    row.HasTip.Set(entries[i].HasTip);
    row.ClickAction = [this, open = entries[i].Open] {
      OnClickAction();
      open();
    };
  }
}
