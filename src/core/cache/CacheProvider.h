#pragma once

// The place where a keyed cache keeps its entries.
enum class CacheProvider { Preferences, Memory };
