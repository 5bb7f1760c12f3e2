// The parts of the benchmark. Each prints its figures, and is false if it couldn't be played to its end.
#pragma once

#include <string>

// The start, the frames of every game (or only of the one with this name), and the memory at the end.
bool MeasureVisit(const std::string& onlyGame);
// A made-up scene.
bool MeasureEngine();
