#pragma once

// An operator's own pictures for the referral wheel, each as large as the whole wheel but for the button.

#include <QImage>

// "img_main", "img_main2", "img_disk", "img_light" or "btn_spin"; null for any other.
QImage PaintWheelPart(const QString& part);
