/*
 * Opens the game's menu once and visits each tab so that the game's own code fills it, then
 * collects the panels, fills them with samples and hides them. Opened later shows one of them for
 * a while and puts back what it changed.
 */
#include "panels.h"
#include "platform/widgets/widget.h"
#include "screens/hud/main_center_ui.h"

std::vector<Object*> FilledPanels(TestGame& game, Samples& samples) {
  auto& menu = the<MainCenterUI>();
  menu.SetOptionPanelOn(true);
  for (int tab = 0; tab < MainCenterUI::TabCount; ++tab) {
    menu.SetTab(tab);   // code fills it
    game.Run(0.1);
  }
  menu.SetOptionPanelOn(false);
  std::vector<Object*> panels;
  for (const char* canvas : {"Canvas", "Canvas2"})
    for (auto& panel : FindInScene(canvas)->AllInChildren<Panel>()) panels.push_back(&panel->object());
  // Tabs without a Panel are missed by the search above, so the hidden ones are added here, and
  // none is listed twice.
  for (Object* tab : FindInScene("Canvas/OptionPanel")->Children())
    if (!tab->ActiveSelf() && !tab->Get<Panel>()) panels.push_back(tab);
  for (Object* panel : panels) {
    samples.Show(*panel);
    panel->SetActive(false);
  }
  samples.Say();
  return panels;
}

Opened::Opened(Object& object) {
  // Climbs up to the root, which is left alone, and notes only what was hidden, so what was
  // already visible stays so afterwards.
  for (Object* o = &object; o->Parent(); o = o->Parent().get())
    if (!o->ActiveSelf()) o->SetActive(true), hidden.push_back(o);
}
Opened::~Opened() {
  for (Object* o : hidden) o->SetActive(false);
}
