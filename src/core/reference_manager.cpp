// Names the looks that every sprite may need, for as long as the scene lives.
#include "platform/objects/registration.h"

class ReferenceManager : public Component {
 public:
  std::string spriteMaterial, hitMaterial = "HitMat";   // as drawn; flashing
};
COMPONENT(ReferenceManager, FIELDS(), OPERATIONS());
