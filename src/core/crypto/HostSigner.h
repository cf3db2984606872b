#pragma once

// Disguises a host name with a run of random characters. The signature tells the server where the run lies.

#include <QString>

struct SignHostResult {
  // The headers that carry the two.
  static constexpr QLatin1String ResignHostKey{"Host"};
  static constexpr QLatin1String SignParameterKey{"sig"};

  QString ResignHost;
  QString SignParameter;  // "position,length"; null when the host is left as it was
};

namespace HostSigner {

// Client and server both add it to the position in the signature.
inline constexpr int SIGNATURE_OFFSET = 1;

// The run never enters the last four characters; a host without room for it gets no signature. Throws
// std::invalid_argument for an empty host or lengths in the wrong order.
SignHostResult Sign(const QString& host, int offset, int minimumStart, int minimumLength, int maximumLength);
// Checks a signature as the server does.
bool Validate(const QString& sig, const QString& sigHost, const QString& originalHost, int offset);

// A random number from min to max, both included.
int GetRandom(int min, int max);
QString GenerateRandomString(int length);

}  // namespace HostSigner
