#include "services/rewards/ExtJsonDetailData.h"

#include "core/common/VersionInfo.h"

namespace {

JsonValue Unquoted(const JsonValue& value) {
  return value.IsText() ? Json::TryRead<JsonValue>(value.ToText()).value_or(JsonValue()) : value;
}

template <class Record>
Record RecordOrEmpty(const JsonValue& value) {
  try {
    return value.IsObject() ? value.As<Record>() : Record();
  } catch (const JsonError&) {
    return {};
  }
}

}  // namespace

ExtJsonDetailData::ExtJsonDetailData(const JsonValue& extJson) {
  const JsonValue all = Unquoted(extJson);
  const QString language = EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage);
  *this = RecordOrEmpty<ExtJsonDetailData>(Unquoted(all["i18nData"])[language]);
  FirstRechargeCashbackCountDown =
      RecordOrEmpty<FirstRechargeCashbackData>(all["firstRechargeCashback"]).CountdDown;
}
