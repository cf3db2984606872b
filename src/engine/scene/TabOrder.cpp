#include "engine/scene/TabOrder.h"

#include <QKeyEvent>
#include <QQuickWindow>

#include "engine/scene/SceneObject.h"
#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextFieldItem.h"

namespace {

// A field that is scrolled out of the window counts as standing at its edge.
bool Covers(const QQuickItem* shield, const QQuickItem* field) {
  const QPointF middle = field->mapToScene({field->width() / 2, field->height() / 2});
  const QPointF last = QPointF(field->window()->width() - 1, field->window()->height() - 1);
  return shield->contains(
      shield->mapFromScene({qMax(0.0, qMin(middle.x(), last.x())), qMax(0.0, qMin(middle.y(), last.y()))}));
}

// Collects the text fields in the order of drawing, so that a shield, which hides all that lies under it,
// finds those collected already.
void CollectFields(QQuickItem* item, std::vector<TextFieldItem*>& fields) {
  if (!item->isVisible()) return;
  if (auto* const field = qobject_cast<TextFieldItem*>(item)) {
    if (field->IsOpen()) fields.push_back(field);
    return;
  }
  if (const auto* object = SceneObject::Of(item); object && object->IsShield())
    std::erase_if(fields, [item](const TextFieldItem* field) { return Covers(item, field); });
  auto children = item->childItems();
  std::ranges::stable_sort(children, {}, &QQuickItem::z);
  for (QQuickItem* child : children) CollectFields(child, fields);
}

bool GoTo(TextFieldItem* field) {
  field->Activate();
  for (ScrollViewItem* view = ScrollViewItem::Around(field); view; view = ScrollViewItem::Around(view))
    view->Reveal(*field);
  return true;
}

}  // namespace

TabOrder::TabOrder(QQuickWindow* window) : QObject(window), window_(window) {
  window->installEventFilter(this);
}

std::vector<TextFieldItem*> TabOrder::FieldsIn(QQuickItem* page) {
  std::vector<TextFieldItem*> fields;
  CollectFields(page, fields);
  return fields;
}

bool TabOrder::eventFilter(QObject*, QEvent* event) {
  if (event->type() != QEvent::KeyPress) return false;
  const int key = static_cast<QKeyEvent*>(event)->key();
  const bool isEnter = key == Qt::Key_Return || key == Qt::Key_Enter;
  if (!isEnter && key != Qt::Key_Tab && key != Qt::Key_Backtab) return false;
  // A web page has an order of its own.
  QQuickItem* const focus = window_->activeFocusItem();
  if (focus && focus != window_->contentItem() && !qobject_cast<TextFieldItem*>(focus)) return false;

  // An Enter key that is held down would run through the form and on.
  if (isEnter && static_cast<QKeyEvent*>(event)->isAutoRepeat()) return true;

  std::vector<TextFieldItem*> fields = FieldsIn(window_->contentItem());
  // A block that draws over the next one comes later, but stands above it.
  std::ranges::stable_sort(fields, {}, [](const auto* field) { return field->mapToScene({}).y(); });
  if (key == Qt::Key_Backtab) std::ranges::reverse(fields);
  auto next = std::ranges::find(fields, focus);
  if (next != fields.end()) ++next;
  if (isEnter) {
    next = std::find_if(next, fields.end(), [](const auto* field) { return field->Text().isEmpty(); });
    return next != fields.end() && GoTo(*next);
  }
  if (next == fields.end()) next = fields.begin();
  return fields.empty() || GoTo(*next);
}
