/*
 * Lists general popups that several parts of the program can use, such as awards, a calendar, a
 * list to choose from and web pages. Their content is written out here, so no row has to request
 * data before it opens.
 */
#include "kit/records/CalendarWnd.h"
#include "services/rewards/ActivityBonus.h"
#include "shell/list_select/ListSelectRequest.h"
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP_POPUP(PopupActivityBonus, Demo,
            ShowPopupBonusGetReward({{RouletteBonusItemType::FixedBrl, 1250}}, {}, {}, close));
// The audit variant adds a progress of 0.29, a text and a labelled button to the award.
SWEEP_POPUP(PopupActivityBonus_Audit, Demo,
            ShowPopupBonusAudit({{RouletteBonusItemType::FixedBrl, 200}}, 0.29_m, "Deposit bonus",
                                "Keep playing to unlock it.", "Play", {}, close));
// Two kinds of award together: an amount, and an entry that carries only a number of draws.
SWEEP_POPUP(PopActivityMultipleAward, Demo,
            ShowPopActivityMultipleAward({{RouletteBonusItemType::FixedBrl, 50}, {.CanDrawCount = 2}}, {},
                                         close));
SWEEP_POPUP(PopActivityAward, Demo, ShowPopActivityAward("Prize", "A ticket", {}, close));
SWEEP_POPUP(CalendarWnd, Demo, ShowCalendarWnd({}, close));
SWEEP_POPUP(PopListSelect, Demo,
            ShowListSelectPopPrompt({.Title = "Bank",
                                     .Items = {{.ContentText = "First Demo"}, {.ContentText = "Second Demo"}},
                                     .ShowSearch = true},
                                    {}, close));
// The page is passed as HTML text, so it needs no address to load from.
SWEEP_WINDOW(WebViewWnd, Visitors,
             OpenWebViewWndByHtml("<h1>Rules</h1><p>Play for fun.</p>", close, "Rules"));
SWEEP_POPUP(PopWebviewPrompt, Visitors,
            ShowPopWebviewPromptByHtml("<h1>Rules</h1><p>Play for fun.</p>", close));

}  // namespace Sweep
