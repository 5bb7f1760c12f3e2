// JSON from outside.
#pragma once

#include "engine/files/Json.h"

using engine::ParseJson;
