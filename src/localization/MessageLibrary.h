#pragma once

// The one place where the client gets a visible text by its key and a skin colour by its colour key.
//
//   MessageLibrary::GetTextString("DepositPageTitle")
//   MessageLibrary::GetTextString("DepositLimit", {{"Min", min}, {"Max", max}})
//   MessageLibrary::SetTextString(TitleText.Get(), "DepositPageTitle")

#include <QByteArray>
#include <QColor>
#include <QHash>
#include <QString>
#include <functional>
#include <optional>
#include <vector>

#include "core/common/Singleton.h"
#include "core/common/VersionInfo.h"
#include "engine/Console.h"
#include "engine/Task.h"
#include "localization/Localization.h"
#include "localization/VersionUpdateInformation.h"

class QObject;
class TextItem;
enum class HostAnswer;

class MessageLibrary : public Singleton<MessageLibrary> {
 public:
  // One row of the table that is built into the program.
  struct DefaultStringType {
    QString Id;
    QString EN_US;
    QString ZH_CN;
    QString PT_BR;
    QString TH_TH;
    QString HI_IN;
    QString ID_ID;
    QString BN_BD;

    static constexpr auto Fields() {
      using Self = DefaultStringType;
      return std::tuple(Field("key", &Self::Id), Field("en_US", &Self::EN_US), Field("zh_CN", &Self::ZH_CN),
                        Field("pt_BR", &Self::PT_BR), Field("th_TH", &Self::TH_TH),
                        Field("hi_IN", &Self::HI_IN), Field("id_ID", &Self::ID_ID),
                        Field("bn_BD", &Self::BN_BD));
    }
    // The text in the language of that code, else in English.
    const QString& In(const QString& language) const;
  };
  // One row of the table that is downloaded for the current language.
  struct MessageJsonType {
    QString Id;
    QString Text;

    static constexpr auto Fields() {
      return std::tuple(Field("key", &MessageJsonType::Id), Field("text", &MessageJsonType::Text));
    }
  };

  // Colour key to the colour text of the current skin.
  inline static QHash<QString, QString> TextColorData;
  static ILocalization<VersionInfo::Languages>& Localizer();

  std::vector<DefaultStringType> DefaultSystemLibrarys;

  // The finished text; empty when no table holds the key. Values from the data are plain text.
  static QString GetTextString(const QString& key, const TextData& data = {});
  // The finished text as GetTextString gives it, but without its warning: empty for an unknown key, none when
  // a known text comes out empty.
  static std::optional<QString> GetChangeRTFColorString(const QString& name, const TextData& data = {},
                                                        const QString& scope = {});
  // The text that is built into the program, by language code ("en_US"); without code in the current
  // language.
  QString GetDefaultLibraryString(const QString& key, const QString& language = {}) const;

  // The colour text ("#F5C451"); empty when unknown.
  static QString GetSystemColor(const QString& colorKey);
  QString GetTextColor(const QString& colorKey);
  // The colour of that key, or the fallback when the key is unknown.
  static QColor GetColor(const QString& colorKey, const QColor& fallback = Qt::white);

  // Shows the finished text with its markup.
  static void SetTextString(TextItem* text, const QString& key, const TextData& data = {});
  // SetTextColor and SetGraphicColor take any element with the property "color".
  static void SetTextColor(QObject* text, const QString& colorKey);
  static void SetGraphicColor(QObject* element, const QString& colorKey);
  // The first two keys colour the gradient's two ends. A single key colours both.
  template <class Gradient>
  static void SetUIGradientColors(Gradient* gradient, const std::vector<QString>& colorKeys) {
    if (!gradient) return Console::Warning(QStringLiteral("SetUIGradientColors but UIGradient is Null"));
    if (colorKeys.empty())
      return Console::Warning(QStringLiteral("SetUIGradientColors but ColorKeys is Null"));
    gradient->SetImageColor(colorKeys.front(), colorKeys[colorKeys.size() > 1 ? 1 : 0]);
  }

  // Forgets the downloaded colours, so that the built-in ones serve until the next download. Nothing in the
  // client calls it.
  static void InitMessageLibrary() { TextColorData.clear(); }
  // These fill the library from the tables that are built into the program.
  void InitializeDefaultLibrary();
  void SetDefaultStringToMessageLibrary(const QByteArray& json);
  void InitializeDefaultTextColor();
  // Adds the colours of one skin's column.
  void SetTextColorToMessageLibrary(const QByteArray& json, const QString& skin);

  // These fetch the tables of the current language and skin from the asset host.
  Task<> DownloadMessageDataAsync();
  Task<> DownloadTextColorDataAsync();
  void SetJsonToMessageLibrary(const QByteArray& json);
  void AddLibrary(const QString& key, const QString& text);

  // The newest update that applies to this installation. There is none either when the host has no list, or
  // one that is unsigned or can't be read: `onAnswer` is told which.
  Task<std::optional<VersionUpdateInformation>> GetNewVersion(
      std::function<void(HostAnswer)> onAnswer = nullptr);

  // Replaces each backslash followed by "n" by a line break.
  static QString ToNewLine(QString text);
};
