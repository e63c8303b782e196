// Lower code tells what has happened, and whoever it concerns listens. Both name the same small type:
//
//   struct FloorCleared {};                               // beside the one who tells
//   Tell(FloorCleared{});
//   Listen<FloorCleared>(*this, &StageBuilder::Reward);   // in Wake. Reward takes nothing, or the FloorCleared
//
// All have heard it when Tell returns, those that woke first before the others.
#pragma once
#include <functional>
#include "platform/objects/component.h"

template <class News> inline std::vector<std::pair<Ref<Component>, std::function<void(const News&)>>> listenersTo;

template <class News, class T, class F> void Listen(T& who, F hear) {
  listenersTo<News>.emplace_back(&who, [&who, hear](const News& news) {
    if constexpr (std::is_invocable_v<F, T&, const News&>) std::invoke(hear, who, news);
    else std::invoke(hear, who);
  });
}
template <class News> void Tell(const News& news) {
  std::erase_if(listenersTo<News>, [](auto& one) { return !one.first; });
  for (auto& [who, hear] : std::vector(listenersTo<News>))
    if (who) hear(news);
}
