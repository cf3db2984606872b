#pragma once

// The parts of a long text below its first one. Each is laid out when the player has scrolled near it.

#include <QStringList>
#include <vector>

#include "engine/Event.h"
#include "engine/scene/TextItem.h"

class TextTail : public QQuickItem {
 public:
  // The tail takes its room from the head's bottom padding.
  TextTail(TextItem* head, QStringList parts);

 protected:
  void updatePolish() override;
  void itemChange(ItemChange change, const ItemChangeData& data) override;

 private:
  void Follow();
  void Dress(TextItem& part) const;

  TextItem* head_;
  QStringList parts_;
  std::vector<TextItem*> laidOut_;
  std::vector<Subscription> moves_;
};
