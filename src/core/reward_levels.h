// Items keep up with monsters by level, but slower: these turn the level of a stage into that of what is found there.
#pragma once

int StretchLevel(int stageLevel, int difficult);          // higher difficulties count for more
int CompressLevel(int level, float further = 0.60001f);   // above 200 levels grow slower and slower; between 1 and 400
int PotionTier(int difficult, int tower);                 // which of the nine health and mana potions is found there
