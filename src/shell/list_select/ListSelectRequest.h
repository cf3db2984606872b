#pragma once

// What a list-select popup offers.

#include <QString>
#include <any>
#include <optional>
#include <vector>

#include "engine/Console.h"
#include "ui/TextAnchor.h"

struct PopListSelectUnitData {
  QString Key;  // this and the index are the caller's own
  int Index = 0;
  QString IconUrl;
  QString ContentText;
  std::optional<::TextAnchor> TextAnchor;
  std::any CustomData;

  PopListSelectUnitData& SetKey(QString key) { return Set(Key, std::move(key)); }
  PopListSelectUnitData& SetIndex(int index) { return Set(Index, index); }
  PopListSelectUnitData& SetIconUrl(QString iconUrl) { return Set(IconUrl, std::move(iconUrl)); }
  PopListSelectUnitData& SetContentText(QString contentText) {
    return Set(ContentText, std::move(contentText));
  }
  PopListSelectUnitData& SetTextAnchor(::TextAnchor textAnchor) { return Set(TextAnchor, textAnchor); }
  PopListSelectUnitData& SetCustomData(std::any customData) { return Set(CustomData, std::move(customData)); }

  // Unless told, a row with an icon begins at the left and one without stands in the middle.
  ::TextAnchor GetTextAnchor() const {
    return TextAnchor.value_or(IconUrl.isEmpty() ? ::TextAnchor::MiddleCenter : ::TextAnchor::MiddleLeft);
  }

  template <class T>
  T GetCustomData() const {
    if (const T* const data = std::any_cast<T>(&CustomData)) return *data;
    Console::Warning(QStringLiteral("_CustomData Type (%1) Unable to convert to target type %2。")
                         .arg(CustomData.has_value() ? CustomData.type().name() : "", typeid(T).name()));
    return T();
  }

 private:
  PopListSelectUnitData& Set(auto& field, auto value) {
    field = std::move(value);
    return *this;
  }
};

struct ListSelectRequest {
  QString Title;
  std::vector<PopListSelectUnitData> Items;
  // The row to scroll to; in single choice also the one selected at first. -1 selects none if a tap confirms.
  int StartIndex = 0;
  QString ConfirmString;  // empty: "Confirm"
  bool ShowSearch = false;
  bool ImmConfirm = false;     // single choice: a tap confirms, and there is no button
  std::vector<int> Selecteds;  // multiple choice: the rows selected at first
};
