#!/usr/bin/env bash
# Runs the benchmarks of the release build; they print ratios and assert nothing.
set -euo pipefail
cd "$(dirname "$0")/.."
export QT_QPA_PLATFORM=offscreen QT_QUICK_BACKEND=software BUILD_DIR=$PWD/build/release SOURCE_DIR=$PWD
exec build/release/bin/benchmarks "$@"
