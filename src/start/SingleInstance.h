#pragma once

// Lets only one client at a time use a data folder: two would log each other out and undo each other's
// settings. The system frees the folder of a client that has crashed.

#include <QLocalServer>

class SingleInstance {
 public:
  // Opens the lock of the folder at Paths::Data. The folder is held for as long as this object lives.
  SingleInstance();
  ~SingleInstance();
  SingleInstance(const SingleInstance&) = delete;
  SingleInstance& operator=(const SingleInstance&) = delete;

  // Takes the folder. False when another client has it, which has then come to the front.
  bool Take();

 private:
  bool Lock() const;
  void AnswerOthers();
  bool AskOther() const;

  int file_;
  QString name_;
  QLocalServer server_;
};
