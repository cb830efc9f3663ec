#!/usr/bin/env bash
# record.sh FILE.voice [NAME...]: makes the dry recordings that lie in recordings/, all or those named.
# For authors only; needs Debian's packages flite and vorbis-tools. The content builder treats what this leaves.
set -euo pipefail
table=$1
shift
cd "$(dirname "$0")"
mkdir -p recordings
work=$(mktemp -d)
trap 'rm -rf "$work"' EXIT
grep '^voice ' "$table" | while IFS='|' read -r head words _; do
    name=$(awk '{print $2}' <<< "$head")
    if [ $# -gt 0 ] && [[ " $* " != *" $name "* ]]; then continue; fi
    pitch=$(grep -o 'pitch=[0-9.]*' <<< "$head" | cut -d= -f2 || true)
    pace=$(grep -o 'pace=[0-9.]*' <<< "$head" | cut -d= -f2 || true)
    flite -voice rms --setf int_f0_target_mean="${pitch:-108}" --setf int_f0_target_stddev=30 \
        --setf duration_stretch="${pace:-1}" -t "$words" -o "$work/clip.wav"
    oggenc -Q -q 3 "$work/clip.wav" -o "recordings/$name.ogg"
done
