#pragma once

#include <span>
#include <utility>

// What players often ask, in English.
std::span<const std::pair<const char*, const char*>> QuestionsAndAnswers();
