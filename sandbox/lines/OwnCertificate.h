#pragma once

#include <QSslConfiguration>

// A new key and a certificate that is its own authority, for names such as "DNS:localhost,IP:127.0.0.1".
// Nobody trusts it who wasn't given it.
QSslConfiguration MakeOwnCertificate(const QByteArray& names);
