#pragma once

// What a player shows to be himself and no robot: codes that were sent to him, and solved captchas.

#include <QHash>
#include <QSize>
#include <QString>

class SentCodes {
 public:
  // Six digits for a phone number or a mail address; an earlier code no longer counts.
  QString Send(const QString& receiver);
  // A code counts once, for ten minutes.
  bool Use(const QString& receiver, const QString& code);
  QString Last(const QString& receiver) const { return codes_.value(receiver).Text; }

 private:
  struct Code {
    QString Text;
    qint64 EndsAt = 0;
  };
  QHash<QString, Code> codes_;
};

// The mail address for which each device has ordered a code to reset a password.
struct MailResets {
  QHash<QByteArray, QString> ByDevice;
};

struct Captcha {
  QString Id;
  // Where the piece belongs, in pixels of the picture, or the letters to type.
  int GapX = 0;
  QString Letters;
};

class Captchas {
 public:
  // The kind of the next ones.
  QString Type = QStringLiteral("SLIDER");
  QString LastId;

  Captcha Add(Captcha captcha);
  // A captcha can be answered once.
  Captcha Take(const QString& id) { return open_.take(id); }
  Captcha Find(const QString& id) const { return open_.value(id); }
  void Pass(const QString& id) { passed_.insert(id, true); }
  bool HasPassed(const QString& id) const { return passed_.contains(id); }
  bool UsePassed(const QString& id) { return passed_.remove(id); }

 private:
  QHash<QString, Captcha> open_;
  QHash<QString, bool> passed_;
};
