/*
 * Prepares the window for scenes: it attaches input handling, ties the clock to the window's
 * frames and makes two layers. Open has to run before a scene is loaded or unloaded, since both
 * use the scene layer. LoadScene clears that layer before it fills it; what lies in the root layer
 * stays.
 */
#include "engine/scene/SceneManager.h"

#include <QThreadPool>

#include "engine/Clock.h"
#include "engine/scene/PointerRouter.h"
#include "engine/scene/TabOrder.h"

namespace {

constexpr double kRootLayerOrder = 100'000;

QPointer<QQuickWindow> currentWindow;
QPointer<QQuickItem> sceneLayer;
QPointer<QQuickItem> rootLayer;

// A layer is always as large as the window.
QQuickItem* MakeLayer(QQuickWindow* window) {
  auto* const layer = new QQuickItem(window->contentItem());
  // With the layer as their context, these connections end when it is destroyed.
  const auto fit = [layer, window] { layer->setSize(window->contentItem()->size()); };
  QObject::connect(window->contentItem(), &QQuickItem::widthChanged, layer, fit);
  QObject::connect(window->contentItem(), &QQuickItem::heightChanged, layer, fit);
  // The signals tell only of later changes, not of the size that the window has already.
  fit();
  return layer;
}

}  // namespace

namespace SceneManager {

void Open(QQuickWindow* window) {
  currentWindow = window;
  // Qt paints on this pool. One thread is quickest there: to wake more takes longer than to fill an area.
  QThreadPool::globalInstance()->setMaxThreadCount(1);
  new PointerRouter(window);
  new TabOrder(window);
  Clock::Instance().SetFrameSource([] {
    // This only schedules a frame. The clock itself runs at afterAnimating, before the scene graph
    // takes over the items' state, so what a step changes shows in the same frame.
    if (currentWindow) currentWindow->update();
  });
  QObject::connect(window, &QQuickWindow::afterAnimating, [] { Clock::Instance().RunFrame(); });
  QObject::connect(window, &QObject::destroyed, [] { Clock::Instance().SetFrameSource(nullptr); });
  sceneLayer = MakeLayer(window);
  rootLayer = MakeLayer(window);
  // Z counts among siblings, so nothing inside the scene layer can rise above this one, whatever
  // its own z.
  rootLayer->setZ(kRootLayerOrder);
}

QQuickWindow* Window() {
  return currentWindow;
}
QQuickItem* SceneLayer() {
  return sceneLayer;
}
QQuickItem* RootLayer() {
  return rootLayer;
}

SceneObject* LoadScene(const QUrl& templateUrl) {
  UnloadScene();
  return Scene::Instantiate(templateUrl, sceneLayer);
}

void UnloadScene() {
  // A list of its own, so that items which leave the layer while they are destroyed don't upset
  // the loop.
  const auto items = sceneLayer->childItems();
  for (QQuickItem* item : items) {
    if (auto* object = SceneObject::Of(item)) object->Destroy();
  }
}

}  // namespace SceneManager
