/*
 * Registers the component, which adds nothing to IWebview's own behaviour.
 */
#include "ui/web/NormalUsedWebview.h"

REGISTER_COMPONENT(NormalUsedWebview);
