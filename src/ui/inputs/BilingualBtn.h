#pragma once

// A button for one of the two languages of a bilingual site.

#include "core/common/VersionInfo.h"
#include "engine/scene/ButtonItem.h"
#include "engine/scene/SceneComponent.h"
#include "engine/scene/TextItem.h"

class BilingualBtn : public SceneComponent {
 public:
  Part<ButtonItem> MainBtn{this, "MainBtn"};
  Part<QQuickItem> MainImage{this, "MainImage"};
  Part<TextItem> MainText{this, "MainText"};

  VersionInfo::Languages MainLanguage = VersionInfo::Languages::None;

  // Sets the language by its code, such as "pt_BR". The button of a language that the client lacks stays
  // hidden.
  void SetData(const QString& language);
  void ClickMainBtn();

  // Green when unknown.
  static QColor GetColor(const QString& colorKey);
  // "PT" for "pt_BR".
  static QString ShortLabel(const QString& language) { return language.section(u'_', 0, 0).toUpper(); }

 protected:
  void OnCreate() override;

 private:
  // Defined in app/UIGlobal.cpp.
  static void ChangeUseLanguage(VersionInfo::Languages language);

  Subscription clicked_;
};
