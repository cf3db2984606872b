/*
 * Fills the row of a channel and picks the few field values that describe its bound account. The
 * table of lines decides which fields count for fiat money and which for crypto, and in what order
 * they appear.
 */
#include "account/security/SecurityCenterAccountUnit.h"

#include "core/assets/FilePathMgr.h"

REGISTER_COMPONENT(SecurityCenterAccountUnit);

namespace {

// InputName is compared with case. As a whole name, "name" doesn't take "bankname"; as a part,
// "account" takes "accountNo" but not "bankAccount".
struct AccountInfoLine {
  bool IsFiatMoney;
  const char* InputName;
  bool IsWholeName;
  const char* TitleKey;

  bool Takes(const FieldData& field) const {
    const QLatin1String name(InputName);
    return field.IsRequired &&
           (IsWholeName ? field.FormInputName == name : field.FormInputName.contains(name));
  }
};

constexpr AccountInfoLine kAccountInfoLines[] = {{true, "name", true, "SecurityCenterAccountName"},
                                                 {true, "account", false, "SecurityCenterAccountNumber"},
                                                 {false, "address", false, "SecurityCenterBoundAddress"},
                                                 {false, "accountType", false, "SecurityCenterProtocol"}};

}  // namespace

void SecurityCenterAccountUnit::OnCreate() {
  OnTap(UnitBtn, [this] {
    // The copy keeps the function alive while it runs, even if it replaces ClickAction.
    if (const Action action = ClickAction) action();
  });
}

void SecurityCenterAccountUnit::SetData(bool isFiatMoney, const MonetaryInfoData& data) {
  infoData_ = data;
  Object()->setObjectName("Channel " + data.ChannelCode);
  const QString iconCode = data.ChannelCode == u"bankcard" ? "bank" : data.ChannelCode;
  IconImage->Load(
      FilePathMgr::GetFullImaegPath(FilePathMgr::GetChannelImagePath(data.FullImagePath, iconCode)));
  TitleText->SetText(data.ChannelName);
  isBound_.Set(data.HasAccount);

  QStringList titles, values;
  for (const AccountInfoLine& line : kAccountInfoLines) {
    if (line.IsFiatMoney != isFiatMoney) continue;
    const auto field =
        std::ranges::find_if(data.FieldList, [&](const auto& each) { return line.Takes(each); });
    // A line without a value is skipped before either list grows, so titles and values stay paired
    // by index.
    if (field == data.FieldList.end() || field->CurrentValue.isEmpty()) continue;
    titles << TextOf(line.TitleKey);
    values << field->CurrentValue;
  }
  infoValues_.Set(values);
  infoTitles_.Set(titles);
}
