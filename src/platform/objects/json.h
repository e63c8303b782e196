// JSON as the saves write it: fields stay in order.
#pragma once
#include <nlohmann/json.hpp>

using Json = nlohmann::ordered_json;
