// Names Json without what it can do, which costs every source that includes it two seconds.
#pragma once
#include <nlohmann/json_fwd.hpp>

using Json = nlohmann::ordered_json;
