#!/usr/bin/env bash
# Runs the benchmarks of the release build, each in a process of its own: none pays for the heap that another
# has left. They print ratios and assert nothing.
set -euo pipefail
cd "$(dirname "$0")/.."
export QT_QPA_PLATFORM=offscreen QT_QUICK_BACKEND=software BUILD_DIR=$PWD/build/release SOURCE_DIR=$PWD
benchmarks=build/release/bin/benchmarks
[ $# -eq 0 ] || exec "$benchmarks" "$@"
mapfile -t names < <("$benchmarks" --benchmark_list_tests | sed 's#/.*##' | uniq)
for i in "${!names[@]}"; do
  echo "[$((i + 1))/${#names[@]}] ${names[i]}"
  "$benchmarks" --benchmark_filter="^${names[i]}(/|\$)"
done
