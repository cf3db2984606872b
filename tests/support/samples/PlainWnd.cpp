/*
 * Puts the name into the title and passes the closing action on to BindBack().
 */
#include "support/samples/PlainWnd.h"

REGISTER_COMPONENT(PlainWnd);

void PlainWnd::SetData(const QString& name, Action closeAction) {
  TitleText->SetText(name);
  BindBack(std::move(closeAction));
}
