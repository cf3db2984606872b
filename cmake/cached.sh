#!/usr/bin/env bash
# Runs a compiler's command through ccache so that all checkouts share their objects. The first argument is the
# checkout's folder, which must not get into a key: neither by a path nor by a precompiled header, which holds
# paths. Such a header counts by the checksum of the system's headers that went into it.
export CCACHE_BASEDIR=$1 CCACHE_NOHASHDIR=1 CCACHE_MAXSIZE=20G CCACHE_PCH_EXTSUM=1
export CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime
shift
[[ " $* " == *" -emit-pch "* ]] || exec ccache "${@/#"$PWD"\//}"

ccache "$@" || exit
[[ " $* " =~ \ -o\ ([^ ]+) ]] && header=${BASH_REMATCH[1]}
grep -o ' /usr/[^ ]*' "$header.d" | xargs cat | sha1sum >"$header.sum"
