/*
 * Shows the stored accounts as units that can be chosen or deleted. Each opening rebuilds the
 * units, which the bubble owns, and a tap runs the caller's action after the bubble has done its
 * own part. Without units the bubble is hidden.
 */
#include "account/login/MemorizeAccountBubble.h"

class MemorizeAccountUnit : public UIComponent {
 public:
  Part<TextItem> AccountText{this, "AccountText"};
  Part<ButtonItem> SelectBtn{this, "SelectBtn"};
  Part<ButtonItem> DeleteBtn{this, "DeleteBtn"};

  void SetData(const QString& username, Action selectAction, Action deleteAction) {
    AccountText->SetText(username);
    OnTap(SelectBtn, std::move(selectAction));
    OnTap(DeleteBtn, std::move(deleteAction));
  }
};

REGISTER_COMPONENT(MemorizeAccountUnit);
REGISTER_COMPONENT(MemorizeAccountBubble);

void MemorizeAccountBubble::OnCreate() {
  OnTap(MaskBtn, [this] { Hide(); });
}

void MemorizeAccountBubble::SetData(const AccountManager::AccountList& list, AccountAction selectAction,
                                    AccountAction deleteAction) {
  // Clears the units of the last opening, or accounts would be listed twice.
  for (const auto& unit : std::exchange(accountUnits_, {})) unit->Destroy();
  for (const AccountInfo& account : list.Accounts) {
    MemorizeAccountUnit* const unit =
        accountUnits_.emplace_back(Scene::Make<MemorizeAccountUnit>(*AccountUnit, AccountArea.Get())).get();
    // The actions capture the account by value, because the list belongs to the caller and may be
    // gone by the tap.
    unit->SetData(
        account.Username,
        [this, account, selectAction] {
          Hide();
          selectAction(account);
        },
        [this, account, unit, deleteAction] {
          AccountManager::DeleteAccount(account.Username);
          Delete(*unit);
          deleteAction(account);
        });
  }
  Object()->SetActive(!accountUnits_.empty());
}

void MemorizeAccountBubble::Delete(MemorizeAccountUnit& unit) {
  unit.Destroy();
  // Finds the unit by its being destroyed, so Destroy has to come first.
  std::erase_if(accountUnits_, [](const auto& known) { return !known->IsAlive(); });
  if (accountUnits_.empty()) Hide();
}
