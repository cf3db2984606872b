#pragma once

// A button that floats above everything, a game's page too. Each operation does nothing unless an
// implementation says otherwise.

#include <QImage>
#include <QQuickItem>
#include <functional>

class NativeFloatingButtonInterface {
 public:
  // Gets the JSON of a NativeEventData.
  using Receiver = std::function<void(const QString& json)>;

  virtual ~NativeFloatingButtonInterface() = default;

  // Comes first. The button floats inside the screen item.
  virtual void Init(QQuickItem* /*screen*/, Receiver) {}
  virtual void CreateFloatButton(int /*nWidth*/, int /*nHeight*/) {}
  virtual void DeleteFloatButton() {}
  virtual void SetButtonPosition(float /*x*/, float /*y*/) {}
  virtual void SetButtonSize(int /*nWidth*/, int /*nHeight*/) {}
  virtual void SetButtonImage(const QString& /*key*/) {}
  virtual void SetText(const QString& /*text*/, const QString& /*colorCode*/, int /*nMinSize*/,
                       int /*nMaxSize*/) {}
  void SetText(const QString& text, const QString& colorCode, int nfontsize) {
    SetText(text, colorCode, nfontsize, nfontsize);
  }
  virtual void SetTextLayout(int /*bottomShift*/) {}
  // Sets the room that the button keeps free at the screen's edges.
  virtual void SetBorder(int /*nTop*/, int /*nBottom*/, int /*nLeft*/, int /*nRight*/) {}
  virtual void AddImageResource(const QString& /*key*/, const QByteArray& /*imageData*/) {}
  void AddImageResource(const QString& key, const QImage& image);
  virtual void SetHidden(bool /*isHidden*/) {}
  virtual QSizeF GetNativeScreenSize() const { return {0, 0}; }
  virtual void CheckButtonSafeArea() {}
  // Keeps the button's place in proportion. An orgSize of 0 by 0 is the button's size of now.
  virtual void SizeChangeUpdatePosition(QSizeF /*orgSize*/, QSizeF /*orgScreenSize*/,
                                        QSizeF /*targetScreenSize*/) {}
  void SizeChangeUpdatePosition(QSizeF orgScreenSize, QSizeF targetScreenSize) {
    SizeChangeUpdatePosition({0, 0}, orgScreenSize, targetScreenSize);
  }
  virtual void BringToFront() {}
  virtual void Release() {}

  // The button's pixels for one of a screen of that size: by its width at a match of 0, by its height at 1.
  double GetNativeScaleFactorSize(QSizeF screen, double matchWidthOrHeight) const;
};

// Never shows and raises no event.
class NativeFloatingButtonEditor : public NativeFloatingButtonInterface {
 public:
  QSizeF GetNativeScreenSize() const override { return {1, 1}; }
};
