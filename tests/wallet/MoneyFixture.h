#pragma once

#include "engine/OutsideAddress.h"
#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextFieldItem.h"
#include "engine/scene/TextItem.h"
#include "services/account/AccountService.h"
#include "support/fixtures/PlayFixture.h"
#include "ui/loading/UILoading.h"
#include "wallet/payment/LastOrder.h"
#include "wallet/withdraw/LastWithdrawal.h"

// The fixture for tests of the deposit and withdrawal screens. It notes the pages that would open in the
// system's browser.
struct MoneyFixture : PlayFixture {
  MoneyFixture() {
    LastOrder::Instance().Forget();
    LastWithdrawal::ClearData();
    OutsideAddress::SetLauncher([this](const QUrl& page) {
      OpenedPages.append(page);
      return true;
    });
  }
  ~MoneyFixture() override { OutsideAddress::SetLauncher({}); }

  // Scrolls to the item of that name and taps it.
  void Press(const QString& name) {
    ASSERT_TRUE(WaitUntil([&] { return Screen.Find(name); })) << name.toStdString();
    LayOutNow(Screen.Window.contentItem());
    QQuickItem* const item = Screen.Find(name);
    for (ScrollViewItem* view = ScrollViewItem::Around(item); view; view = ScrollViewItem::Around(view))
      view->ScrollTo(item->mapToItem(view->Content(), {-20, -120}));
    Screen.Finger.Tap(item);
  }
  void Fill(const QString& label, const QString& text) {
    for (TextFieldItem* field : Shown<TextFieldItem>(Screen.Window.contentItem())) {
      if (field->Placeholder().contains(label, Qt::CaseInsensitive)) return field->SetText(text);
    }
    ADD_FAILURE() << "no field " << label.toStdString();
  }
  void PickRow(const QString& text) {
    ASSERT_TRUE(Shows(text));
    LayOutNow(Screen.Window.contentItem());
    const auto labels = Shown<TextItem>(Dialogs().PopupRect.Get());
    const auto row = std::ranges::find(labels, text, &TextItem::Text);
    ASSERT_NE(row, labels.end());
    Screen.Finger.Tap(*row);
    ASSERT_TRUE(Closes("PopListSelect"));
  }

  // Waits until everything that a tap has set off is done.
  void Settle() {
    ASSERT_TRUE(WaitUntil([&] { return !UILoading::Current()->IsShow() && Requests.IsQuietFor(100); }));
  }

  void LogInAsGuest() {
    Await(AccountService::GuestRegister({}, {}));
    LogIn(AccountService::GuestName());
  }
  // Fills in and sends the form that makes the guest a member. Its popup must be opening already.
  void UpgradeGuest() {
    ASSERT_TRUE(
        WaitUntil([&] { return Screen.Find("PopGuestUpGrade") && Screen.Find("Panel")->scale() == 1; }));
    Type("MailPhoneField", "9111111111");
    Type("PasswordField", "abc123");
    Type("CheckPasswordField", "abc123");
    Tap("RealPhoneNumberToggle");
    Screen.Finger.Tap(Screen.Find("AgreeToggle")->mapToScene({12, 22}));
    Tap("SubmitButton");
    ASSERT_TRUE(Closes(DialogManager::PopLoginAndRegisterAssetsName));
  }

  // Makes the activities' requests hang. They only add to deposits and withdrawals, and must not hold them
  // up.
  void SilenceActivities() {
    Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/*"}, {"delay", 60'000}}));
  }

  QString AmountField() const { return Screen.Find<TextFieldItem>("MoneyInputField")->Text(); }
  QString Line(const QString& name) const {
    const QQuickItem* const line = Screen.Find(name);
    return line ? line->property("value").toString() : QString();
  }
  std::vector<JsonValue> Orders() const { return JsonValue(Sandbox.Control("GET", "orders")).Items(); }
  Decimal Balance() const { return Ledger()["balance"].ToDecimal(); }

  QList<QUrl> OpenedPages;

 private:
  template <class Item>
  static QList<Item*> Shown(QQuickItem* item) {
    QList<Item*> found;
    if (!item->isVisible()) return found;
    if (auto* const one = qobject_cast<Item*>(item)) found.append(one);
    for (QQuickItem* child : item->childItems()) found += Shown<Item>(child);
    return found;
  }
};
