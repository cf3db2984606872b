#pragma once

// The list of accounts that were used on this device, which opens under the login page's account field.

#include "data/account/AccountManager.h"
#include "engine/scene/Scene.h"
#include "ui/UIComponent.h"

class MemorizeAccountUnit;

class MemorizeAccountBubble : public UIComponent {
 public:
  using AccountInfo = AccountManager::AccountInfo;

  Part<ButtonItem> MaskBtn{this, "MaskBtn"};
  Part<TemplateItem> AccountUnit{this, "AccountUnit"};
  Part<QQuickItem> AccountArea{this, "AccountArea"};

  using AccountAction = std::function<void(const AccountInfo&)>;
  // Opens the list. It closes when an account is chosen, and when the last one is deleted.
  void SetData(const AccountManager::AccountList& list, AccountAction selectAction,
               AccountAction deleteAction);
  void Hide() { Object()->SetActive(false); }

 protected:
  void OnCreate() override;

 private:
  void Delete(MemorizeAccountUnit& unit);

  std::vector<std::shared_ptr<MemorizeAccountUnit>> accountUnits_;
};
