#pragma once

// An authority that secure connections trust beside the system's own, for a site that runs one. No check is
// switched off for it.

#include <QByteArray>

namespace CertificateAuthority {

// Trusts this certificate authority, given as PEM text, in place of the one named before. An empty text
// trusts none but the system's.
void Trust(const QByteArray& pem);
const QByteArray& Trusted();

}  // namespace CertificateAuthority
