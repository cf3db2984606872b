#pragma once

// The running client: its folders, its log, its one window, and the start scene in it. Needs a
// QGuiApplication, before which PrepareProcess has to run.
//
//   --shipped DIR   the files that come with the program
//   --data DIR      everything that it keeps
//   --screens DIR   gets a picture of every new screen

#include <QQuickWindow>
#include <QStringList>
#include <optional>

class Application {
 public:
  static void PrepareProcess();

  explicit Application(const QStringList& arguments);
  // Ends the scenes and waits a while for what is still being written.
  ~Application();

  QQuickWindow& Window() { return *window_; }

 private:
  // Removes the page of the sports game that a crashed run has left. Defined in SportsPage.cpp.
  static void RemoveSportsPage();
  void OpenWindow();

  // The window is made after the fonts are known, or it would lay out all texts a second time.
  std::optional<QQuickWindow> window_;
};
