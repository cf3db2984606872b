#pragma once

// A small table of finished texts:
//
//   Tiers->SetData({TextOf("Deposit"), TextOf("Bonus")}, {{{"₹ 300 ~ ₹ 999", "3%"}}, …});

#include "ui/UIComponent.h"

class TierTable : public UIComponent {
 public:
  struct Row {
    QStringList Cells;
    bool IsMarked = false;  // the player's own tier, or a recommended one
    QString Icon;           // a server's picture before the first cell
  };

  // Without heads the table is hidden.
  void SetData(const QStringList& heads, const std::vector<Row>& rows);

 private:
  Property<QStringList> heads_{this, "heads"};
  Property<QVariantList> rows_{this, "rows"};
};
