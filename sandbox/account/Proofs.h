#pragma once

// Codes that prove who a player is, and captchas that prove him to be no robot.

#include <QHash>
#include <QSize>
#include <QString>

class SentCodes {
 public:
  // Makes a code of six digits for a phone number or mail address. The receiver's earlier code becomes void.
  QString Send(const QString& receiver);
  // Whether the code is good. Each one counts once, within ten minutes.
  bool Use(const QString& receiver, const QString& code);
  QString Last(const QString& receiver) const { return codes_.value(receiver).Text; }

 private:
  struct Code {
    QString Text;
    qint64 EndsAt = 0;
  };
  QHash<QString, Code> codes_;
};

// Remembers for which mail address each device has ordered a code to reset the password.
struct MailResets {
  QHash<QByteArray, QString> ByDevice;
};

struct Captcha {
  QString Id;
  // The solution: where the piece belongs, in pixels of the picture, or the letters to type.
  int GapX = 0;
  QString Letters;
};

class Captchas {
 public:
  // The kind of the captchas to come, which a control can change.
  QString Type = QStringLiteral("SLIDER");
  QString LastId;

  Captcha Add(Captcha captcha);
  // Takes the captcha out, so that it can be answered only once.
  Captcha Take(const QString& id) { return open_.take(id); }
  Captcha Find(const QString& id) const { return open_.value(id); }
  void Pass(const QString& id) { passed_.insert(id, true); }
  bool HasPassed(const QString& id) const { return passed_.contains(id); }
  bool UsePassed(const QString& id) { return passed_.remove(id); }

 private:
  QHash<QString, Captcha> open_;
  QHash<QString, bool> passed_;
};
