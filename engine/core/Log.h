// The log: free-form lines to the platform's log or, on a desktop, to standard error.
#pragma once

#include <functional>
#include <string>
#include <string_view>

namespace engine {

// Writes one line. The format is always a literal of the program; texts from outside are values.
void log(const char* format, ...) __attribute__((format(printf, 1, 2)));

// Says that something that ships beside the library isn't there: "missing font: arial.ttf". Once for each
// name.
void logMissing(const std::string& what, const std::string& name);

// Sends every line to `sink` from now on; an empty one restores the usual output.
void setLogSink(std::function<void(std::string_view line)> sink);

}  // namespace engine
