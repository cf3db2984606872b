/*
 * Shows the first loading overlay as it runs and holds each of the others at a fixed point of one
 * kind of wipe.
 */
#include "ui/loading/UILoading.h"

namespace {

class LoadingOverlaysPage : public SceneComponent {
  PartList<UILoading> Overlays{this, "Overlay"};

  void OnCreate() override {
    const std::vector<UILoading*> overlays = Overlays.All();
    overlays.front()->Show();
    // Overlay 0 is the running one, so overlay 1 gets wipe 0, overlay 2 wipe 1, and so on.
    for (size_t variant = 0; variant + 1 < overlays.size(); ++variant)
      Freeze(*overlays[variant + 1], variant);
  }

  static void Freeze(UILoading& overlay, size_t variant) {
    ScreenTransition& transition = *overlay.ScreenTransitionAnim;
    SceneObject* const wipe = transition.WipeAnimators.All().at(variant)->Object();
    for (SceneObject* object : {overlay.Object(), transition.Object(), wipe}) object->SetActive(true);
    wipe->setProperty("way", 0.6);
    transition.ProgressDialAnimator->setVisible(variant == 0);
  }
};

}  // namespace

REGISTER_COMPONENT(LoadingOverlaysPage);
