#pragma once

// A popup or a panel whose body text may be HTML from the site's operators.

#include "ui/web/IWebview.h"

class NormalUsedWebview : public SceneComponent, public IWebview {
 public:
  NormalUsedWebview() : IWebview(this) {}
};
