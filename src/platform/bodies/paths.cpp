/*
 * Answers path requests in order with an A* search over the wall cells, spread over several steps.
 * Ask queues a request; Answer takes the front one, lets Begin set up the search and Search carry
 * it on, and Finish calls the asker back. One search runs at a time, and its state stays in the
 * members between steps. A PathFinder has to exist before RequestPath is called, since Current
 * follows the pointer its constructor sets.
 */
#include "platform/bodies/paths.h"
#include <algorithm>
#include <cmath>
#include "platform/objects/scene_state.h"

static constexpr int kCellsPerStep = 8000;   // about half a millisecond

static PathFinder* currentFinder = nullptr;
PathFinder& PathFinder::Current() { return *currentFinder; }
PathFinder::PathFinder() { currentFinder = this; }
PathFinder::~PathFinder() { currentFinder = nullptr; }

void RequestPath(Component& asker, vec2 from, vec2 to, std::function<void(const Path&)> answer) {
  PathFinder::Current().Ask(asker, from, to, std::move(answer));
}
void PathFinder::Ask(Component& asker, vec2 from, vec2 to, std::function<void(const Path&)> answer) {
  requests.push_back({&asker, from, to, std::move(answer)});
}

void PathFinder::Answer() {
  for (int work = kCellsPerStep; work > 0 && !requests.empty();) {
    // The asker is gone, and a search half done for it is dropped as well, so that the next
    // request begins its own.
    if (!requests.front().asker) {
      requests.pop_front();
      searching = false;
      continue;
    }
    // Cell numbers depend on the width, so a search begun on a grid of another width or size
    // starts over.
    if (!searching || width != Walls().width || seen.size() != Walls().solid.size()) Begin();
    // Search counts work down, so short searches share one step's budget. An unfinished one stays
    // in front and goes on next step.
    if (!Search(work)) return;
    Finish();
  }
}

void PathFinder::Begin() {
  const Cells& cells = Walls();
  width = cells.width;
  seen.resize(cells.solid.size());
  way.resize(cells.solid.size());
  before.resize(cells.solid.size());
  // A new round makes the marks of earlier searches stale without clearing the arrays.
  ++round, searching = true, found = false;
  open.clear();
  start = NearestFree(requests.front().from), goal = NearestFree(requests.front().to);
  // With open left empty, Search ends at once and found stays false.
  if (start < 0 || goal < 0) return;
  seen[start] = round, way[start] = 0, before[start] = start;
  open.push_back({Ahead(start), start});
}

// The cell itself, or a free one around it: who stands close to a wall may have its middle over it.
int PathFinder::NearestFree(vec2 point) const {
  const Cells& cells = Walls();
  int x = static_cast<int>(std::floor(point.x)), y = static_cast<int>(std::floor(point.y)), best = -1;
  float nearest = 1e9f;
  for (int j = y - 2; j <= y + 2; ++j)
    for (int i = x - 2; i <= x + 2; ++i) {
      int column = i - cells.left, row = j - cells.bottom;
      if (column < 0 || row < 0 || column >= cells.width || row >= cells.height || cells.Solid(i, j)) continue;
      float distance = glm::distance(point, vec2(i, j) + 0.5f);
      // Less than any real distance, so the point's own cell wins whenever it is free.
      if (i == x && j == y) distance = -1;
      if (distance < nearest) nearest = distance, best = row * cells.width + column;
    }
  return best;
}

float PathFinder::Ahead(int cell) const {   // the way over free ground: diagonals, then straight on
  int dx = std::abs(cell % width - goal % width), dy = std::abs(cell / width - goal / width);
  // For 5 across and 2 up this gives 5 + 0.83 = 5.83: two diagonals and three straight steps. It
  // never exceeds the real cost, so the first arrival at the goal is a shortest way.
  return static_cast<float>(std::max(dx, dy)) + 0.4142f * static_cast<float>(std::min(dx, dy));
}

bool PathFinder::Search(int& work) {
  const Cells& cells = Walls();
  auto free = [&](int x, int y) {
    return x >= 0 && y >= 0 && x < width && y < cells.height && !cells.solid[static_cast<size_t>(y) * width + x];
  };
  while (!open.empty()) {
    // Checked before a cell is taken off the heap, so that nothing is lost when the search pauses.
    if (--work <= 0) return false;
    std::pop_heap(open.begin(), open.end());
    Open now = open.back();
    open.pop_back();
    if (now.cell == goal) return found = true;
    // Heap entries are not changed in place; a better way adds a second entry, and the older one
    // is skipped here.
    if (now.cost > way[now.cell] + Ahead(now.cell) + 1e-3f) continue;   // a shorter way there was found since
    int x = now.cell % width, y = now.cell / width;
    for (int dy = -1; dy <= 1; ++dy)
      for (int dx = -1; dx <= 1; ++dx) {
        if ((!dx && !dy) || !free(x + dx, y + dy) || !free(x + dx, y) || !free(x, y + dy)) continue;   // never across a corner
        int next = (y + dy) * width + x + dx;
        float cost = way[now.cell] + (dx && dy ? 1.4142f : 1);
        if (seen[next] == round && way[next] <= cost) continue;
        seen[next] = round, way[next] = cost, before[next] = now.cell;
        open.push_back({cost + Ahead(next), next});
        std::push_heap(open.begin(), open.end());
      }
  }
  return true;
}

Path PathFinder::Found() const {
  if (!found) return {true, {}};
  const Cells& cells = Walls();
  Path path;
  // Walks back from the goal, hence the reversal below. If start and goal are the same cell, the
  // path is that one point.
  for (int cell = goal;; cell = before[cell]) {
    path.points.push_back(vec2(cell % width + cells.left, cell / width + cells.bottom) + 0.5f);
    if (cell == start) break;
  }
  std::ranges::reverse(path.points);
  return path;
}

void PathFinder::Finish() {
  searching = false;
  // Taken off the queue before the answer runs, so the callback can ask for another path.
  Request request = std::move(requests.front());
  requests.pop_front();
  Path path = Found();
  Guarded(*request.asker, "path", [&] { request.answer(path); });
}
