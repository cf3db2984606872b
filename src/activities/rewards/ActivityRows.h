#pragma once

// ActivityRow holds what the Activity tab of the events-and-rewards popup says of an activity in which the
// player takes part. All rows have this form.

#include <functional>

#include "services/activity/offers/Participation.h"

struct ActivityRow {
  struct Figure {
    QString Label;
    QString Value;
  };
  struct Page {
    QString Title;
    // The first figure is the one that matters most.
    std::vector<Figure> Figures;
    QString Note;
    int64_t CountsDownTo = 0;  // Unix milliseconds; 0 for none
  };
  struct Channel {
    QString Icon;
    bool IsRecommended = false;
  };

  QString Art;
  std::vector<Page> Pages;
  // The button's caption and action. Without a caption there is no button, without an action it is greyed.
  QString Button;
  std::function<void()> Go;
  std::vector<Channel> Channels;
  // The newcomer's row is a large one, with its activity's picture.
  bool IsLarge = false;
  QString Picture;
};

namespace ActivityRows {

// Whether the newcomer's bonus is still open. It is the tab's only row then.
bool IsNewcomer(const ActivityParticipationResult& result);
// The tab's rows. Activities in which the player can do something now come first, those that are done for
// today last.
std::vector<ActivityRow> Of(const ActivityParticipationResult& result);

}  // namespace ActivityRows
