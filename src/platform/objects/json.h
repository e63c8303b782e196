// JSON as the saves write it: fields stay in order. Headers that only name it include json_fwd.h.
#pragma once
#include <nlohmann/json.hpp>
#include "platform/objects/json_fwd.h"
