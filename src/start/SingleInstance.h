#pragma once

// One client at a time has a data folder: two would log each other out and undo each other's settings. The
// system frees the folder of one that has crashed.

#include <QLocalServer>

class SingleInstance {
 public:
  // With the folder of Paths::Data, for as long as this object lives.
  SingleInstance();
  ~SingleInstance();
  SingleInstance(const SingleInstance&) = delete;
  SingleInstance& operator=(const SingleInstance&) = delete;

  // False when another client has the folder. That one has come to the front.
  bool Take();

 private:
  bool Lock() const;
  void AnswerOthers();
  bool AskOther() const;

  int file_;
  QString name_;
  QLocalServer server_;
};
