#pragma once

// Paints the referral wheel as an operator's own pictures show it. Each is as large as the whole wheel, but
// for the button's.

#include <QImage>

// The picture of one part: "img_main", "img_main2", "img_disk", "img_light" or "btn_spin". Null for any other
// name.
QImage PaintWheelPart(const QString& part);
