#include "services/FigureLoads.h"

#include <gtest/gtest.h>

#include "support/Wait.h"

TEST(FigureLoads, HoldUntilAWriteMayHaveChangedThem) {
  FigureLoads loads;
  EXPECT_FALSE(loads.Hold()) << "nothing was read yet";
  loads.Show(loads.Begin());
  EXPECT_TRUE(loads.Hold());
  {
    WriteUnderWay write;
    write.WasNeverSent = true;
  }
  EXPECT_TRUE(loads.Hold());

  const auto before = loads.Begin();
  {
    const WriteUnderWay write;
  }
  EXPECT_FALSE(loads.Hold());
  loads.Show(before);
  EXPECT_FALSE(loads.Hold()) << "it was asked before the write";
  loads.Show(loads.Begin());
  EXPECT_TRUE(loads.Hold());
}

TEST(FigureLoads, WhatWasReadBeforeAnAnswerIsReadAnewAfterIt) {
  FigureLoads loads;
  int renewals = 0;
  loads.RenewBy([&] { ++renewals; });
  loads.Show(loads.Begin());
  const auto end = [&](std::optional<WriteUnderWay>& write) {
    write.reset();
    bool isPast = false;
    PostToMain([&] { isPast = true; });
    WaitUntil([&] { return isPast; });
  };
  std::optional<WriteUnderWay> write(std::in_place);
  end(write);
  EXPECT_EQ(renewals, 0) << "its own screen does it";
  write.emplace();
  loads.Show(loads.Begin());
  end(write);
  EXPECT_EQ(renewals, 1);
  write.emplace();
  end(write);
  EXPECT_EQ(renewals, 1);
}
