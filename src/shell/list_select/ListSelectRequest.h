#pragma once

// The request for a list-select popup: its title, its rows, and how the player chooses among them.

#include <QString>
#include <any>
#include <optional>
#include <vector>

#include "engine/Console.h"
#include "ui/TextAnchor.h"

struct PopListSelectUnitData {
  QString Key;  // the key and the index are the caller's own
  int Index = 0;
  QString IconUrl;
  QString ContentText;
  std::optional<::TextAnchor> TextAnchor;
  std::any CustomData;

  // Setters that can be chained. Nothing in the client calls them, nor GetCustomData.
  PopListSelectUnitData& SetKey(QString key) { return Set(Key, std::move(key)); }
  PopListSelectUnitData& SetIndex(int index) { return Set(Index, index); }
  PopListSelectUnitData& SetIconUrl(QString iconUrl) { return Set(IconUrl, std::move(iconUrl)); }
  PopListSelectUnitData& SetContentText(QString contentText) {
    return Set(ContentText, std::move(contentText));
  }
  PopListSelectUnitData& SetTextAnchor(::TextAnchor textAnchor) { return Set(TextAnchor, textAnchor); }
  PopListSelectUnitData& SetCustomData(std::any customData) { return Set(CustomData, std::move(customData)); }

  // Unless an anchor is set, the text of a row begins at the left if the row has an icon, and else stands in
  // the middle.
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
