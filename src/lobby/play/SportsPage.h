#pragma once

// The sports provider has a library in place of a page. This is the page around it: a file that only its
// owner can read, since it holds the player's token, and that lasts as long as this object.

#include <QString>

class SportsPage {
 public:
  // Throws when the file can't be written.
  SportsPage(const QString& contentHost, const QString& token);
  ~SportsPage();
  SportsPage(const SportsPage&) = delete;
  SportsPage& operator=(const SportsPage&) = delete;

  static QString Html(const QString& contentHost, const QString& token);
  const QString& Path() const { return path_; }

 private:
  QString path_;
};
