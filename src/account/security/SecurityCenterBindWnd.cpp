/*
 * Shows the binding form in a window of its own. LobbyScene passes in the channel, the banks and
 * two actions; the window keeps the close action for its way back and hands the rest to the form,
 * which checks and saves by itself.
 */
#include "account/security/SecurityCenterBindWnd.h"

#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"

REGISTER_COMPONENT(SecurityCenterBindWnd);

void LobbyScene::OpenSecurityCenterBindWnd(const MonetaryInfoData& data,
                                           const std::vector<BankListData>& banks,
                                           SecurityCenterBind::EditAction editAction, Action closeAction) {
  ShowWnd<SecurityCenterBindWnd>(LobbyWindows::SecurityCenterBindWndAssets, std::move(closeAction), data,
                                 banks, std::move(editAction));
}

void SecurityCenterBindWnd::SetData(const MonetaryInfoData& data, const std::vector<BankListData>& banks,
                                    SecurityCenterBind::EditAction editAction, Action closeAction) {
  BindBack(std::move(closeAction));
  ChannelText->SetText(data.ChannelName);
  Form->SetData(data, banks, std::move(editAction));
}
