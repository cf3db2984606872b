#pragma once

// The accounts that were used on this device, under the login page's account field.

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
  // It shows for as long as it has an account, or until one is chosen.
  void SetData(const AccountManager::AccountList& list, AccountAction selectAction,
               AccountAction deleteAction);
  void Hide() { Object()->SetActive(false); }

 protected:
  void OnCreate() override;

 private:
  void Delete(MemorizeAccountUnit& unit);

  std::vector<std::shared_ptr<MemorizeAccountUnit>> accountUnits_;
};
