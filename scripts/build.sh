#!/usr/bin/env bash
# Installs the packages that are missing and builds the program, and further targets if named:
# scripts/build.sh [release|sanitize|debug] [target…]. JOBS limits the compilers that run side by side.
set -euo pipefail
cd "$(dirname "$0")/.."
preset=${1:-release}

scripts/install.sh
[ -e "build/$preset/bin/client" ] || echo "Building for the first time, which takes 2 to 4 minutes."
# A copied build folder still builds the checkout it came from, and one whose configuration was broken off nothing.
configured_for=$(sed -n 's/^CMAKE_HOME_DIRECTORY:INTERNAL=//p' "build/$preset/CMakeCache.txt" 2>/dev/null || true)
{ [ "$configured_for" -ef . ] && grep -qs clang++ "build/$preset/CMakeFiles/rules.ninja"; } ||
  cmake --preset "$preset" --fresh >/dev/null
# Huge pages spare the compiler most of its page faults.
export GLIBC_TUNABLES=glibc.malloc.hugetlb=1
# A new folder of tests is a target only after this step.
ninja -C "build/$preset" --quiet build.ninja 2>&1 >/dev/null | sed '/GLOB mismatch/d' >&2
ninja -C "build/$preset" --quiet -j "${JOBS:-$(nproc)}" -k 0 all "${@:2}" | sed "/cached.sh \|^: && \|no work to do/d"
