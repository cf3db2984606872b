#include <QCommandLineParser>
#include <QCoreApplication>
#include <iostream>

#include "Packer.h"

int main(int argc, char** argv) {
  QCoreApplication application(argc, argv);
  QCommandLineParser options;
  options.addHelpOption();
  options.addOptions({
      {"source", "The repository.", "folder"},
      {"build", "Gets assets/ and shipped/, and keeps the signing key.", "folder"},
      {"app-version", "The version of the client that asks for the assets.", "version"},
      {"font", "A font under its asset key.", "key=file"},
  });
  options.process(application);
  if (!options.isSet("source") || !options.isSet("build") || !options.isSet("app-version"))
    options.showHelp(2);

  Packer::Settings settings{options.value("source"), options.value("build"), options.value("app-version")};
  for (const QString& font : options.values("font"))
    settings.Fonts.insert(font.section('=', 0, 0), font.section('=', 1));
  try {
    Packer(settings).Pack();
  } catch (const std::exception& error) {
    std::cerr << "error: " << error.what() << '\n';
    return 1;
  }
}
