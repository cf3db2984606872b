#pragma once

// Where a keyed cache keeps its entries.
enum class CacheProvider { Preferences, Memory };
