// What tests derive from: the program on a stage of its own for each test.
#pragma once

#include <gtest/gtest.h>

#include "tests/kit/Stage.h"

class GameTest : public testing::Test, protected Stage {};
