#pragma once

// A popup or a panel whose body text may be HTML from the site's operators. Nothing in the client places it.

#include "ui/web/IWebview.h"

class NormalUsedWebview : public SceneComponent, public IWebview {
 public:
  NormalUsedWebview() : IWebview(this) {}
};
