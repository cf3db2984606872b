/*
 * Fills the window for a transfer that the player makes himself, and saves its QR code as a
 * picture. SetData shows the payee's details, hands the account's fields to the form and connects
 * the buttons. Each change in the form then decides whether SubmitBtn or CheckRuleBtn is visible.
 * A tap on SubmitBtn passes the whole window to the opener's action. Saving the picture runs on a
 * worker, apart from all this.
 */
#include "wallet/payment/TransferPaymentWnd.h"

#include <QBuffer>
#include <QDir>
#include <QRegularExpression>
#include <QStandardPaths>

#include "engine/Console.h"
#include "engine/storage/AtomicFile.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"

// One detail of the payee, such as his account number, with a button that copies it.
class TransferPaymentInfoUnit : public UIComponent {
 public:
  Part<TextItem> TitleText{this, "InfoTitle"};
  Part<TextItem> ContentText{this, "ContentText"};
  Part<ButtonItem> CopyBtn{this, "CopyBtn"};

  void SetData(const QString& titleKey, const QString& content) {
    TitleText->SetTextKey(titleKey);
    ContentText->SetText(content);
    OnTap(CopyBtn, [content] { CopyWithToast(content); });
  }
};

REGISTER_COMPONENT(TransferPaymentInfoUnit);
REGISTER_COMPONENT(TransferPaymentWnd);

namespace {

// `name` comes from the server. It is cleaned, so that it can't lead to another folder.
bool SaveToGallery(const QImage& picture, QString name) {
  constexpr int kLongestName = 60;
  // Anything but letters, marks, digits, spaces, underscores and hyphens becomes an underscore:
  // "Bank/../A" turns into "Bank____A". Without slashes and dots, the name can't form a path.
  name.replace(QRegularExpression(R"([^\p{L}\p{M}\p{N} _-])"), "_");
  const QDir album(QStandardPaths::writableLocation(QStandardPaths::PicturesLocation) + "/QRCodeIcon");
  QBuffer png;
  // A picture that can't be encoded, such as a null one, ends the chain here, so no empty file is
  // written.
  return picture.save(&png, "PNG") &&
         AtomicFile::Write(album.filePath(name.left(kLongestName) + "_QRCode.png"), png.data());
}

}  // namespace

void LobbyScene::OpenTransferPaymentWnd(const PayAccount& data, const TransferPaySubmitAmountData& amountData,
                                        const std::vector<BankListData>& bankDatas,
                                        std::function<void(TransferPaymentWnd&)> clickAction,
                                        Action closeAction) {
  ShowWnd<TransferPaymentWnd>(LobbyWindows::TransferPaymentWndAssets, std::move(closeAction), data,
                              amountData, bankDatas, std::move(clickAction));
}

void TransferPaymentWnd::SetData(const PayAccount& data, const TransferPaySubmitAmountData& amountData,
                                 const std::vector<BankListData>& bankDatas, ClickAction clickAction,
                                 Action backAction) {
  BindBack(std::move(backAction));
  accountName_ = data.Name;
  // The icon is preferred and the full picture takes its place. If both are missing, this is only
  // logged and the window opens all the same.
  if (data.IconImagePath.isEmpty() && data.FullImagePath.isEmpty())
    Console::Warning("[Warning] ChooseDepositChannelItem - payAccount.IconImagePath is null");
  ShowHead(data.Name, data.IconImagePath.isEmpty() ? data.FullImagePath : data.IconImagePath,
           amountData.SubmitAmount);
  ShowPaymentInfoUnit(data);
  QRCodeObj->setVisible(!data.TransferQrUrl.isEmpty());
  if (!data.TransferQrUrl.isEmpty()) QRCodeImage->Load(data.TransferQrUrl);
  // The list of protocols is empty on purpose of this call: the form here asks only for the
  // transfer's fields.
  Form->SetData(data.Id, {}, data.TransferFields, bankDatas);
  TipsText->SetText(data.TransferTips);
  Summary->Show(amountData, data.Name);
  PaidText->SetTextKey(data.TransferFields.empty() ? "TransferPaidSubmit" : "TransferPaidFillIn");

  // Both buttons get the same caption, because they take turns: CheckAllDepositInput shows exactly
  // one of them.
  for (ButtonItem* button : {SubmitBtn.Get(), CheckRuleBtn.Get()})
    button->SetCaption(TextOf("DepositPageTitle") + ' ' + data.Name);
  OnTap(SubmitBtn, [this, clickAction] {
    if (clickAction) clickAction(*this);
  });
  OnTap(DownloadQRCodeBtn, &TransferPaymentWnd::ClickDownloadQRCodeBtn);
  Listen(Form->Changed, [this] { CheckAllDepositInput(); });
  // Sets the right button for the form as it opens, before the player has changed anything.
  CheckAllDepositInput();
}

void TransferPaymentWnd::ShowPaymentInfoUnit(const PayAccount& account) {
  // The payee's name, account and description come in this fixed order, and an empty one gets no
  // unit.
  for (const auto& [titleKey, content] : {std::pair("RecipientName", account.TransferRealName),
                                          std::pair("RecipientAccount", account.TransferAccount),
                                          std::pair("BankName", account.TransferDescription)}) {
    if (!content.isEmpty()) InfoUnits.Add().SetData(titleKey, content);
  }
}

void TransferPaymentWnd::CheckAllDepositInput() {
  // A form in which no field is required counts as complete even if an optional value breaks its
  // rule. One required field is enough to make the rules of all fields count.
  const bool isComplete = Form->PassesRules() || !Form->HasRequiredField();
  SubmitBtn->setVisible(isComplete);
  CheckRuleBtn->setVisible(!isComplete);
}

Task<> TransferPaymentWnd::ClickDownloadQRCodeBtn() {
  // bind_front stores copies of the picture and the name, so the worker doesn't reach into the
  // window while it runs. After the wait no member is used either.
  auto saving = OnWorker(std::bind_front(SaveToGallery, QRCodeImage->Image(), accountName_));
  const bool isSaved = co_await saving;
  if (!isSaved) co_return UserNotices::Toast(TextOf("UnauthorizedSaveImage"));
  UserNotices::ToastSuccess(TextOf("PersonalSaveImage"));
}
