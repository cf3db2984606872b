#pragma once

// Places rectangles in one sheet, each in the leftmost free area that takes it, with a gap between them.

#include <vector>

struct IntegerRectangle {
  int X = 0, Y = 0, Width = 0, Height = 0;
  int Id = 0;  // the id of a rectangle that was placed

  int Right() const { return X + Width; }
  int Bottom() const { return Y + Height; }
};

class RectanglePacker {
 public:
  RectanglePacker(int width, int height, int padding)
      : width_(width), padding_(padding), freeAreas_{{0, 0, width, height}} {}

  void InsertRectangle(int width, int height, int id) { waiting_.push_back({0, 0, width, height, id}); }
  // Places the widest first when sorting, else the last. What finds no room is dropped. Gives all that were
  // placed so far, in that order.
  const std::vector<IntegerRectangle>& PackRectangles(bool sort);

  int PackedWidth() const { return packedWidth_; }
  int PackedHeight() const { return packedHeight_; }

 private:
  const IntegerRectangle* FindFreeArea(int width, int height) const;
  void Occupy(const IntegerRectangle& target);

  int width_;
  int padding_;
  int packedWidth_ = 0;
  int packedHeight_ = 0;
  std::vector<IntegerRectangle> waiting_;
  std::vector<IntegerRectangle> placed_;
  std::vector<IntegerRectangle> freeAreas_;  // free areas may overlap
};
