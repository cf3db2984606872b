#pragma once

// A window whose body text may be HTML from the site's operators.

#include "ui/BaseCanvasWnd.h"
#include "ui/web/IWebview.h"

class BaseCanvasUsedWebviewWnd : public BaseCanvasWnd, public IWebview {
 public:
  BaseCanvasUsedWebviewWnd() : IWebview(this) {}
};
