#pragma once

// The asset hosts and the one of them that is in use. Every remote location is fetched from the current host,
// whatever host it was built for.

#include <QStringList>
#include <memory>

class IHostProvider {
 public:
  virtual ~IHostProvider() = default;
  virtual QString Host() const = 0;
  virtual int HostLength() const = 0;
  virtual int Index() const = 0;
  virtual void SetIndex(int index) = 0;
  // Moves to the next host and returns its index.
  virtual int SwitchHost() = 0;
};

// Walks its hosts in an order that each process draws anew.
class AddressableHostProvider : public IHostProvider {
 public:
  // Base addresses; without any, the built-in ones. One that lacks its last "/" gets it.
  explicit AddressableHostProvider(QStringList hosts);

  QString Host() const override { return hosts_.value(index_); }
  int HostLength() const override { return static_cast<int>(hosts_.size()); }
  int Index() const override { return index_; }
  void SetIndex(int index) override { index_ = index; }
  int SwitchHost() override;

 private:
  QStringList hosts_;
  int index_ = 0;
};

namespace AddressableLoader {

// The asset hosts that are asked until the site's own are known.
const QStringList& BuiltInHosts();
void SetBuiltInHosts(QStringList hosts);

IHostProvider& HostProvider();
// Throws when given nothing, and keeps the old one.
void SetHostProvider(std::shared_ptr<IHostProvider> provider);

// The platform's folder, which follows the host in every remote address.
extern QString Target;
QString RemotePath();

// Call it once at the start of the program. The asset system then asks ReplaceInternalId for each address.
void SetInternalIdTransform();
QString ReplaceInternalId(const QString& id);

}  // namespace AddressableLoader
