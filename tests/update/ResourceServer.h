// Folders of resources on a web server of the kit.
#pragma once

#include <string>
#include <utility>
#include <vector>

#include "tests/kit/WebServer.h"

using ResourceFiles = std::vector<std::pair<std::string, std::string>>;  // names and contents

// The text of a "files.dat".
std::string ListOf(const ResourceFiles& files);
// Serves the files with their list. The folder begins and ends with "/"; the suffix stands behind every path.
void Publish(WebServer& server, const std::string& folder, const ResourceFiles& files,
             const std::string& suffix = {});
// The bytes of a zip archive. Its entries aren't compressed, so their contents can be found in it.
std::string Zipped(const ResourceFiles& files);
