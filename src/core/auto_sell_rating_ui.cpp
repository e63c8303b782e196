/*
 * Registers the component; both methods go to NOT_BUILT with their own name, and the query's
 * result is false.
 */
#include "core/auto_sell_rating_ui.h"
#include "platform/log.h"
#include "platform/registration.h"

bool AutoSellRatingUI::GetAutoSellRating(int) const { NOT_BUILT("AutoSellRatingUI::GetAutoSellRating"); return false; }
COMPONENT(AutoSellRatingUI, FIELDS(), OPERATIONS());
void AutoSellRatingUI::ClickAutoSellRatingPanel() { NOT_BUILT("AutoSellRatingUI::ClickAutoSellRatingPanel"); }
