#pragma once

// An authority that secure connections trust beside the system's own, for a site that runs one. No check is
// switched off for it.

#include <QByteArray>

namespace CertificateAuthority {

// As PEM text. It takes the place of the one named before; empty for none.
void Trust(const QByteArray& pem);
const QByteArray& Trusted();

}  // namespace CertificateAuthority
