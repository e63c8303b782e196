/*
 * Shows short messages in three toasts that are used in turn. Texts given by key go through
 * SetMessageOf, which remembers key and target so that they can be taken back or worded again in
 * another language; a text passed straight to SetMessagePopup has no such memory. Frame holds
 * toasts back and feeds in storage reports, and AfterAnimation then places the whole list,
 * depending on whether the game's time is running.
 */
#include "core/message_popup_ui.h"
#include <algorithm>
#include <array>
#include "core/sound_effect_manager.h"
#include "platform/drawing/animator.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"

COMPONENT(MessagePopupUI, FIELDS(), OPERATIONS());

struct ToastColors {
  glm::vec4 back, line, text;
};
static constexpr std::array<ToastColors, 3> kColors{
    {{{0.1294118f, 0.0980392f, 0.1176471f, 1}, {0.3921569f, 0.3058824f, 0.3882353f, 1}, {1, 1, 1, 1}},
     {{0.1098039f, 0.1019608f, 0.1490196f, 1}, {0.7137255f, 0.5764706f, 0.2235294f, 1}, {1, 1, 1, 1}},
     {{0.1411765f, 0.0313726f, 0.0509804f, 1}, {0.4235294f, 0.1058824f, 0.1333333f, 1}, {0.9764706f, 0.4431373f, 0.4823529f, 1}}}};

static bool Playing() { return TimeScale() > 0.1f; }

void MessagePopupUI::SetMessagePopup(std::string str, int type) {
  // The slots go 1, 2, 0, 1, so a fourth message overwrites the oldest.
  nowNum = (nowNum + 1) % messageMaxNum;
  // Forgets the old key, or SayAgain would put the former text back over a plain one.
  said[nowNum] = {};
  for (Object* other : toasts->object().Children())   // said once more, it isn't shown twice
    if (other->Find("Text")->Get<Text>()->text == str) other->Get<Animator>()->Play("Hidden");
  auto slot = toasts->object().Find("Message" + std::to_string(nowNum));
  slot->MoveToLast();
  toasts->object().MoveToLast();   // over every popup
  // Any other type leaves the colours the slot had last.
  if (type >= Normal && type <= Error) {
    slot->Find("BackGlow")->Get<Image>()->color = kColors[type].back;
    slot->Find("Line")->Get<Image>()->color = kColors[type].line;
    slot->Find("Text")->Get<Text>()->color = kColors[type].text;
  }
  if (type == Special) the<SoundEffectManager>().UseMissionClearSound();
  if (type == Error) the<SoundEffectManager>().UseErrorSound();
  slot->Find("Text")->Get<Text>()->text = std::move(str);
  // With the game's time nearly still, the toast has to run on real time or it would hang.
  slot->Get<Animator>()->realTime = !Playing();
  slot->Get<Animator>()->SetTrigger("on");
}

static std::string Worded(std::string_view key, std::string_view target) {
  // Both spellings of the placeholder get the same target.
  return Filled(Filled(Say(key), "{TARGET}", target), "TARGET0", target);
}
void MessagePopupUI::SetMessageOf(std::string_view key, std::string_view target, Style style) {
  SetMessagePopup(Worded(key, target), style);
  // Must follow SetMessagePopup, which moves nowNum on and clears that entry.
  said[nowNum] = std::pair(key, target);
}
void MessagePopupUI::TakeBack(std::string_view key) {
  for (int n = 0; n < messageMaxNum; ++n)
    if (said[n].first == key) toasts->object().Find("Message" + std::to_string(n))->Get<Animator>()->Play("Hidden");
}
void MessagePopupUI::SayAgain() {
  for (int n = 0; n < messageMaxNum; ++n)
    if (auto& [key, target] = said[n]; !key.empty())
      toasts->object().Find("Message" + std::to_string(n) + "/Text")->Get<Text>()->text = Worded(key, target);
}
void Inform(std::string_view key, std::string_view target) { the<MessagePopupUI>().SetMessageOf(key, target, MessagePopupUI::Normal); }
void Praise(std::string_view key, std::string_view target) { the<MessagePopupUI>().SetMessageOf(key, target, MessagePopupUI::Special); }
void Refuse(std::string_view key, std::string_view target) { the<MessagePopupUI>().SetMessageOf(key, target, MessagePopupUI::Error); }

void MessagePopupUI::Frame() {
  if (stayUntil && stayUntil()) stayUntil = nullptr;
  for (Object* toast : toasts->object().Children()) {
    auto shown = toast->Get<Animator>();
    // Speed 0 freezes a toast that is past time 1 of its animation for as long as stayUntil is
    // set; toasts on real time run on.
    shown->speed = stayUntil && !shown->realTime && shown->Plays("on") && shown->Time() > 1 ? 0 : 1;
  }
  std::ranges::move(TakeStorageReports(), std::back_inserter(reports));
  auto busy = [](Object* toast) { return toast->Get<Animator>()->Plays("on"); };
  while (!reports.empty() && !std::ranges::all_of(toasts->object().Children(), busy)) {   // each is read
    // Refuse takes views, so the report is erased only after the call.
    Refuse(reports.front().text, reports.front().target);
    reports.erase(reports.begin());
  }
}
void MessagePopupUI::AfterAnimation() {   // only now it is certain whether the next picture shows a screen
  // InPlay also moves aside a step further, so it may run only once a picture.
  toasts->position = Playing() ? InPlay() : overScreens;
  for (Object* toast : toasts->object().Children())
    if (!Playing() && !toast->Get<Animator>()->realTime) toast->Get<Widget>()->fade = 0;   // what was said of the world waits for its end
}
static float Widest(const Object& list, auto shown) {
  float widest = 0;
  for (Object* one : list.Children())
    if (shown(*one)) widest = std::max(widest, one->Get<Widget>()->Extent().x);
  return widest;
}
vec2 MessagePopupUI::InPlay() {   // under a boss's health; long ones go aside for the names of what he finds
  const float names = Widest(found->object(), std::mem_fn(&Object::ActiveSelf));
  const float half = Widest(toasts->object(), [](Object& toast) { return toast.Get<Animator>()->Plays("on"); }) / 2;
  // A toast 700 wide on a canvas of 1280 has 640 - 350 - 9 = 281 free on each side.
  const float left = canvas->Extent().x / 2 - half - 9;   // the room there
  // With the list at x = -20 and names 300 wide, 281 - 20 - 300 = -39: they overlap by 39.
  const float right = left + found->position.x - names;
  // Closes a fifth of the distance each time: towards 39 it goes 0, 7.8, 14.04. The limit left
  // keeps the toast from running off the other side, and without an overlap it glides back to 0.
  aside += ((names > 0 && right < 0 ? std::min(-right, left) : 0) - aside) * 0.2f;
  return {-aside, -210 - std::min(aside, 33.0f)};   // under gold and Vyre, too
}
