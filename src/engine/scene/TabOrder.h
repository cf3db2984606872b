#pragma once

// Leads Tab and Shift+Tab through the text fields that the player can reach, and Enter to the next of them
// that is still empty. Qt's own order takes in those under a popup or a later window, where he would type
// unseen.

#include <QObject>
#include <vector>

class QQuickItem;
class QQuickWindow;
class TextFieldItem;

class TabOrder : public QObject {
 public:
  explicit TabOrder(QQuickWindow* window);

  // The open fields of a page.
  static std::vector<TextFieldItem*> FieldsIn(QQuickItem* page);

 protected:
  bool eventFilter(QObject* watched, QEvent* event) override;

 private:
  QQuickWindow* window_;
};
