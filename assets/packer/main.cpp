/*
 * Packs the asset tree from the command line, or signs a single file when --sign is given. The
 * options are read first; the chosen work then runs inside Run, which turns an exception into a
 * message and the exit code 1.
 */
#include <QCommandLineParser>
#include <QCoreApplication>
#include <functional>
#include <iostream>

#include "Packer.h"
#include "SiteFileSigner.h"

namespace {

int Run(const std::function<void()>& work) {
  try {
    work();
  } catch (const std::exception& error) {
    std::cerr << "error: " << error.what() << '\n';
    return 1;
  }
  return 0;
}

}  // namespace

int main(int argc, char** argv) {
  QCoreApplication application(argc, argv);
  QCommandLineParser options;
  options.addHelpOption();
  options.addOptions({
      {"source", "The repository.", "folder"},
      {"build", "Gets assets/ and shipped/, and keeps the signing key.", "folder"},
      {"app-version", "The version of the client that asks for the assets.", "version"},
      {"font", "A font under its asset key.", "key=file"},
      {"sign", "Packs nothing: signs a file of the folder MervoxAssets.", "file"},
  });
  options.process(application);
  // Stands before the check of the required options, because signing needs neither --source nor
  // --app-version.
  if (options.isSet("sign")) {
    // The program lies in bin/ of its build folder.
    const QString build =
        options.isSet("build") ? options.value("build") : application.applicationDirPath() + "/..";
    return Run([&] { SignSiteFile(build, options.value("sign")); });
  }
  if (!options.isSet("source") || !options.isSet("build") || !options.isSet("app-version"))
    options.showHelp(2);

  Packer::Settings settings{options.value("source"), options.value("build"), options.value("app-version")};
  for (const QString& font : options.values("font"))
    settings.Fonts.insert(font.section('=', 0, 0), font.section('=', 1));
  return Run([&] {
    // Has to be asked before the Packer is constructed, since its constructor makes the missing
    // key.
    const bool hadKey = SigningKey::Exists(settings.Build);
    Packer packer(settings);
    if (!hadKey) std::cout << "A new signing key was made: clients that are out won't believe it.\n";
    packer.Pack();
  });
}
