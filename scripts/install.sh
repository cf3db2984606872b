#!/usr/bin/env bash
# Installs the packages of packages.txt that are missing. A line's second name is for releases that don't have the first.
set -euo pipefail
cd "$(dirname "$0")"

is_installed() { dpkg-query -W -f='${db:Status-Status}' "$1" 2>/dev/null | grep -qx installed; }

missing() {
  local package other
  while IFS='|' read -r package other; do
    is_installed "$package" && continue
    [ -z "$other" ] || apt-cache show "$package" &>/dev/null || package=$other
    is_installed "$package" || echo "$package"
  done < packages.txt
}

mapfile -t packages < <(missing)
[ ${#packages[@]} -gt 0 ] || exit 0
echo "Installing ${#packages[@]} packages: ${packages[*]}"
as_root=(env DEBIAN_FRONTEND=noninteractive)
[ "$(id -u)" = 0 ] || as_root=(sudo "${as_root[@]}")
"${as_root[@]}" apt-get update -qq
# The lists are new now, and may have a package's first name that was missing before.
mapfile -t packages < <(missing)
"${as_root[@]}" apt-get install -y -qq --no-install-recommends "${packages[@]}" >/dev/null
