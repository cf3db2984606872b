/*
 * Builds scenes from QML templates and checks how components are bound to their parts, when their
 * hooks run, how long they live and how faulty templates are refused. The probe components write
 * each hook into the shared journal, whose text shows the order. The clock is set by hand, so
 * whatever waits for a turn runs only when a test advances it. The last test builds its items in
 * C++ and sends a pointer through them to see who gets taps and drags.
 */
#include "engine/scene/Scene.h"

#include <gtest/gtest.h>

#include <QFile>
#include <QQuickWindow>
#include <QTemporaryDir>

#include "engine/Clock.h"
#include "engine/scene/ButtonItem.h"
#include "engine/scene/PointerRouter.h"
#include "engine/scene/TextItem.h"
#include "support/player/Pointer.h"

namespace {

// Global because the scene makes the probes by the names in a template, so a test can't hand them
// a place to write to. The fixture empties it before each test.
QString journal;

struct RowProbe : SceneComponent {
  Part<TextItem> Title{this, "Title"};
  void OnCreate() override { journal += "row+ "; }
  void OnDestroy() override { journal += "row- "; }
};
REGISTER_COMPONENT(RowProbe);

// Has a Title of its own beside those of its rows, so that binding to the wrong level shows up.
// OnDestroy looks at Title to prove that the parts are still there when the hook runs.
struct WindowProbe : SceneComponent {
  Part<TextItem> Title{this, "Title"};
  Part<ButtonItem> Close{this, "Close"};
  PartList<RowProbe> Rows{this, "Row"};
  Part<TemplateItem> More{this, "More", Optional};
  void OnCreate() override { journal += "create "; }
  void OnEnable() override { journal += "enable "; }
  void OnStart() override { journal += "start "; }
  void OnDisable() override { journal += "disable "; }
  void OnDestroy() override { journal += Title ? "destroy " : "destroy-without-parts "; }
};
REGISTER_COMPONENT(WindowProbe);

// Both rows come before the window's own Title, so a search that simply took the first Title would
// find "one". The row inside More doesn't exist until a test makes it, so Rows holds two.
const char* const kWindow = R"(
import QtQuick
import Scene
SceneObject {
  component: "WindowProbe"; width: 300; height: 400; shield: true
  SceneObject { objectName: "Row"; component: "RowProbe"; TextItem { objectName: "Title"; text: "one" } }
  SceneObject { objectName: "Row"; component: "RowProbe"; TextItem { objectName: "Title"; text: "two" } }
  TextItem { objectName: "Title"; text: "window" }
  ButtonItem { objectName: "Close"; x: 200; width: 100; height: 50 }
  Template { objectName: "More"; Component { SceneObject { component: "RowProbe"; TextItem { objectName: "Title" } } } }
}
)";

struct SceneTest : testing::Test {
  SceneTest() {
    Clock::Instance().SetManual(UtcTime{});
    journal.clear();
    Window.resize(300, 400);
    Window.show();
  }
  ~SceneTest() override { Clock::Instance().SetReal(); }

  // Writes a template into a folder of its own, as the QML engine may read a folder's names only once.
  QUrl Write(const QByteArray& text) {
    const QDir folder(Folder.filePath(QString::number(++Count)));
    EXPECT_TRUE(folder.mkpath("."));
    // Closed when the function returns, so the text is on the disk before the QML engine loads the
    // URL.
    QFile file(folder.filePath("Template.qml"));
    EXPECT_TRUE(file.open(QFile::WriteOnly));
    file.write(text);
    return QUrl::fromLocalFile(file.fileName());
  }

  QQuickWindow Window;
  QTemporaryDir Folder;
  int Count = 0;
};

}  // namespace

TEST_F(SceneTest, BindsItsOwnPartsAndRunsTheHooksInOrder) {
  const auto probe = Scene::Make<WindowProbe>(Write(kWindow), Window.contentItem());
  EXPECT_EQ(probe->Title->Text(), "window");
  ASSERT_EQ(probe->Rows.All().size(), 2u);
  EXPECT_EQ(probe->Rows.All()[1]->Title->Text(), "two");
  journal += "setup ";
  // OnStart waits for this turn, after the caller's setup. The second turn below adds no other
  // "start", although the object was switched off and on in between.
  Clock::Instance().Advance(1);
  probe->Object()->SetActive(false);
  probe->Object()->SetActive(true);
  Clock::Instance().Advance(1);
  const auto row = Scene::Make<RowProbe>(*probe->More, probe->Object());
  row->Title->SetText("three");
  // The window's OnDestroy runs before those of its rows, including the one made later. The
  // pointers held here keep the components' memory, but their parts are gone.
  probe->Destroy();
  EXPECT_EQ(journal,
            "row+ row+ create enable setup start disable enable row+ disable destroy row- row- row- ");
  EXPECT_FALSE(probe->Title);
  EXPECT_FALSE(row->IsAlive());
  EXPECT_THROW(probe->Title->SetText("late"), ObjectGone);
}

// A component outlives its item's Destroy() until the next turn, so that a handler that closes its own window
// can go on.
TEST_F(SceneTest, AComponentLivesAsLongAsItsItem) {
  // Held weakly, as a shared pointer in the test would itself keep the component alive.
  const std::weak_ptr<WindowProbe> probe = Scene::Make<WindowProbe>(Write(kWindow), Window.contentItem());
  const QPointer<SceneObject> object = probe.lock()->Object();
  object->Destroy();
  EXPECT_FALSE(probe.expired());
  // Delivers the pending deletion directly, as no event loop runs here.
  QCoreApplication::sendPostedEvents(object, QEvent::DeferredDelete);
  EXPECT_TRUE(!object && probe.expired());
}

TEST_F(SceneTest, RefusesFaultyTemplatesWithTheirReason) {
  // Each reason is only a piece of the expected message. The last one, ".qml:2", asks for the line
  // of the syntax error.
  const std::pair<const char*, const char*> cases[] = {
      {"import Scene\nSceneObject { component: \"WindowProbe\" }", "lacks its part Title"},
      {"import Scene\nSceneObject { component: \"Nobody\" }", "unknown component Nobody"},
      {"import Scene\nTextItem {}", "no SceneObject"},
      {"import Scene\nSceneObject { broken", ".qml:2"},
  };
  for (const auto& [text, reason] : cases) {
    try {
      Scene::Instantiate(Write(text), Window.contentItem());
      ADD_FAILURE() << reason;
    } catch (const std::exception& error) {
      EXPECT_NE(std::string(error.what()).find(reason), std::string::npos) << error.what();
    }
  }
  EXPECT_TRUE(Window.contentItem()->childItems().isEmpty());
}

namespace {

// An item that takes drags along one axis, as a list does.
class DragProbe : public QQuickItem, public PointerTarget {
 public:
  DragProbe(QQuickItem* parent, bool vertical) : QQuickItem(parent), Vertical(vertical) {
    setSize({300, 400});
  }
  bool TakesDrag(const PointerEvent& event) override {
    // Exactly one kind of probe takes any given drag. Equal distances on both axes count as
    // horizontal.
    return Vertical == (std::abs(event.Moved().y()) > std::abs(event.Moved().x()));
  }
  void OnDrag(const PointerEvent& event) override {
    Dragged += event.Delta;
    // A PassAfter of 0 means that the probe keeps the drag.
    if (PassAfter > 0 && Dragged.y() >= PassAfter) PointerRouter::PassDrag(this, event);
  }
  void OnEndDrag(const PointerEvent&) override { ++Ended; }
  bool Vertical;
  QPointF Dragged;
  double PassAfter = 0;
  int Ended = 0;
};

}  // namespace

TEST_F(SceneTest, LeadsTapsAndDragsToTheItemsThatTakeThem) {
  new PointerRouter(&Window);
  // The items are declared from parent to child, so each child is destroyed first. A parent that
  // went first would delete children that live on the stack.
  DragProbe outer(Window.contentItem(), true);
  DragProbe inner(&outer, true);
  ButtonItem button(&inner);
  button.setSize({100, 50});
  int clicks = 0;
  const auto clicked = button.Clicked.Subscribe([&] { ++clicks; });

  Pointer pointer(&Window);
  pointer.Tap({20, 20});
  EXPECT_EQ(clicks, 1);

  pointer.Press({20, 20});
  EXPECT_TRUE(button.IsPressed());
  // Still inside the button, which is 50 high, so the press ends because of the drag and not
  // because the pointer left.
  pointer.Move({20, 40});
  EXPECT_FALSE(button.IsPressed()) << "a drag takes the press over";
  inner.PassAfter = 30;
  pointer.Move({20, 60});
  pointer.Move({20, 80});
  EXPECT_EQ(inner.Ended, 1);
  pointer.Move({20, 100});
  pointer.Release({20, 100});
  // The pointer has gone 80 units in all, from 20 to 100. The outer item gets only 20 of them, so
  // what the inner one has used isn't repeated.
  EXPECT_EQ(outer.Dragged.y(), 20);
  EXPECT_EQ(clicks, 1);

  // An item with the property "shield" keeps all taps from the items below it.
  SceneObject shield(Window.contentItem());
  // Made after the outer item under the same parent, so it lies on top of it and covers the
  // button.
  shield.setSize({300, 400});
  shield.setProperty("shield", true);
  pointer.Tap({20, 20});
  EXPECT_EQ(clicks, 1);
}
