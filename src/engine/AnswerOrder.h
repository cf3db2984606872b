#pragma once

// Two questions may be on their way at once, and the older answer may come last.
class AnswerOrder {
 public:
  int Ask() { return ++asked_; }
  // False when a later question has been answered already.
  bool Take(int question) {
    if (question < taken_) return false;
    taken_ = question;
    return true;
  }

 private:
  int asked_ = 0;
  int taken_ = 0;
};
