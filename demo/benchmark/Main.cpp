#include "demo/benchmark/Benchmarks.h"

// `benchmark Vodo` plays only that game, for a profiler.
int main(int count, char** words) {
    if (count > 1) return MeasureVisit(words[1]) ? 0 : 1;
    return MeasureVisit("") && MeasureEngine() ? 0 : 1;
}
