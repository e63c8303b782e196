// On a label: the name of a Mythic difficulty with its number.
#include "platform/objects/registration.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"

class LocalizationMythicNumberName : public Component {
 public:
  std::string lomaNum;

 private:
  void Enable() override { Get<Text>()->text = Filled(Say("Stage", "Mythic"), "NUM", lomaNum); }
};
COMPONENT(LocalizationMythicNumberName, FIELDS(lomaNum), OPERATIONS());
