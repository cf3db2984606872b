#pragma once

// What the Activity tab says of each activity in which the player takes part. All rows have one form.

#include <functional>

#include "services/activity/offers/Participation.h"

struct ActivityRow {
  struct Figure {
    QString Label;
    QString Value;
  };
  struct Page {
    QString Title;
    // The first is the one that matters most.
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
  // Without a caption there is no button, and without an action it is greyed.
  QString Button;
  std::function<void()> Go;
  std::vector<Channel> Channels;
  // The newcomer's row is a large one, with its activity's picture.
  bool IsLarge = false;
  QString Picture;
};

namespace ActivityRows {

// A newcomer's bonus that is still open is the tab's only row.
bool IsNewcomer(const ActivityParticipationResult& result);
// What can be done now comes first, what is done for today last.
std::vector<ActivityRow> Of(const ActivityParticipationResult& result);

}  // namespace ActivityRows
