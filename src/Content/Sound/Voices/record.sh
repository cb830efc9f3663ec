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
    speaker=$(grep -o 'speaker=[a-z0-9]*' <<< "$head" | cut -d= -f2 || true)
    speech=(-t "$words")
    if [[ $head == *" japanese"* ]]; then
        # each letter is a sound of its own; those of two letters first
        speech=(-p "pau $(sed 's/[.,]/ P /g; s/sh/S/g; s/ch/C/g; s/ts/T/g; s/j/J/g; s/ //g; s/./& /g
            s/a/A/g; s/A/aa/g; s/i/iy/g; s/u/uw/g; s/e/eh/g; s/o/ow/g; s/h h/hh/g; s/\bh\b/hh/g
            s/S/sh/g; s/C/ch/g; s/T/t s/g; s/J/jh/g; s/P/pau/g' <<< "$words") pau")
    fi
    if [[ $words == */*/* ]]; then speech=(-p "pau $(cut -d/ -f2 <<< "$words")"); fi
    flite -voice "${speaker:-rms}" --setf int_f0_target_mean="${pitch:-$([ "$speaker" = slt ] && echo 175 || echo 108)}" --setf int_f0_target_stddev=30 \
        --setf duration_stretch="${pace:-1}" "${speech[@]}" -o "$work/clip.wav"
    # an s needs many bits, and a battle leaves little of it
    oggenc -Q -q 8 "$work/clip.wav" -o "recordings/$name.ogg"
done
