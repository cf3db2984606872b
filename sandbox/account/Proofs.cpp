/*
 * Keeps sent codes and open captchas in hash tables by receiver and by id.
 */
#include "account/Proofs.h"

#include <QRandomGenerator>

#include "platform/Accounts.h"

QString SentCodes::Send(const QString& receiver) {
  const QString code = QString::number(QRandomGenerator::system()->bounded(100000, 1000000));
  codes_[receiver] = {code, PlatformTime::Now() + 600'000};
  return code;
}

bool SentCodes::Use(const QString& receiver, const QString& code) {
  const Code sent = codes_.value(receiver);
  // An unknown receiver yields an empty Text, so the first test stops an empty code from matching
  // it.
  if (sent.Text.isEmpty() || sent.Text != code || sent.EndsAt < PlatformTime::Now()) return false;
  codes_.remove(receiver);
  return true;
}

Captcha Captchas::Add(Captcha captcha) {
  captcha.Id = LastId = RandomKey(24);
  open_[captcha.Id] = captcha;
  return captcha;
}
