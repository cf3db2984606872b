#pragma once

#include <span>
#include <utility>

// Questions that players often ask, each with its answer, in English.
std::span<const std::pair<const char*, const char*>> QuestionsAndAnswers();
