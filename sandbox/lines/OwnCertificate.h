#pragma once

#include <QSslConfiguration>

// Makes a key and a self-signed certificate for names such as "DNS:localhost,IP:127.0.0.1". Only clients that
// are given the certificate trust it.
QSslConfiguration MakeOwnCertificate(const QByteArray& names);
