// On a label: the name of a Mythic difficulty with its number.
#include "platform/registration.h"
#include "platform/texts.h"
#include "platform/widget.h"

class LocalizationMythicNumberName : public Component {
 public:
  std::string lomaNum;

 private:
  void Enable() override { Get<Text>()->text = Filled(Say("Stage", "Mythic"), "NUM", lomaNum); }
};
COMPONENT(LocalizationMythicNumberName, FIELDS(lomaNum), OPERATIONS());
