#pragma once

// The banner of the commission activity.

#include "ui/UIComponent.h"
#include "ui/pictures/PictureSlot.h"

class CommissionActivityPage : public UIComponent {
 public:
  Part<PictureSlot> ActivityImage{this, "ActivityImage"};

  void SetData() { Run(Load()); }

 private:
  Task<> Load();
};
