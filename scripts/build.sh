#!/usr/bin/env bash
# Installs the packages that are missing and builds the program, and further targets if named:
# scripts/build.sh [release|sanitize] [target…]. JOBS limits the compilers that run side by side.
set -euo pipefail
cd "$(dirname "$0")/.."
preset=${1:-release}

missing=()
while read -r package; do
  dpkg-query -W -f='${db:Status-Status}' "$package" 2>/dev/null | grep -qx installed || missing+=("$package")
done < scripts/packages.txt
if ((${#missing[@]})); then
  echo "Installing ${#missing[@]} packages: ${missing[*]}"
  as_root=()
  [ "$(id -u)" = 0 ] || as_root=(sudo)
  export DEBIAN_FRONTEND=noninteractive
  "${as_root[@]}" apt-get update -qq
  "${as_root[@]}" apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null
fi

grep -qs clang++ "build/$preset/CMakeFiles/rules.ninja" || cmake --preset "$preset" --fresh >/dev/null
# Huge pages spare the compiler most of its page faults.
export GLIBC_TUNABLES=glibc.malloc.hugetlb=1
# A new folder of tests is a target only after this step.
ninja -C "build/$preset" --quiet build.ninja >/dev/null
ninja -C "build/$preset" --quiet -j "${JOBS:-$(nproc)}" -k 0 all "${@:2}" | sed "/cached.sh \|^: && /d"
