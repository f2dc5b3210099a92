# shellcheck shell=bash
# Shared by ./play, ./test, the tools and CI: gets what a fresh machine lacks, or says exactly what to install.

has_library() { PATH="$PATH:/sbin:/usr/sbin" ldconfig -p 2>/dev/null | grep -F "$1" >/dev/null; }

need_dotnet() {
  export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_SKIP_WORKLOAD_INTEGRITY_CHECK=1
  export MSBUILDDISABLENODEREUSE=1 UseSharedCompilation=false   # else 2 GB of build servers stay beside the game for a quarter of an hour
  export DOTNET_ROLL_FORWARD=${DOTNET_ROLL_FORWARD:-Major}   # a later SDK brings only its own runtime
  # The SDK builds nothing without a home folder that it can write to.
  [ -w "${HOME:-/none}" ] || export DOTNET_CLI_HOME="${DOTNET_CLI_HOME:-${TMPDIR:-/tmp}/lantern-dotnet-$(id -u)}"
  # The SDK's install script puts it into a folder that is not in the PATH of new terminals.
  dotnet --list-sdks 2>/dev/null | grep -E '^[1-9][0-9]\.' >/dev/null || [ ! -x "${HOME:-}/.dotnet/dotnet" ] || PATH=$HOME/.dotnet:$PATH
  # Without ICU the SDK refuses to start; the game does not use it.
  [ "$(uname)" != Linux ] || has_library libicuuc.so || export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1
  dotnet --list-sdks 2>/dev/null | grep -E '^[1-9][0-9]\.' >/dev/null && return
  local older
  older=$(dotnet --list-sdks 2>/dev/null | cut -d' ' -f1 | paste -sd' ' -) || true
  echo "Lantern Shadow needs the .NET SDK, version 10 or later, and this machine has ${older:+only }${older:-none}." >&2
  echo "Install it from https://dotnet.microsoft.com/download (on Ubuntu: sudo apt-get install dotnet-sdk-10.0), then run $0 again." >&2
  exit 1
}

# need_packages [window] [screen] [sound] [pictures] [archives] [wine]: for a window, a virtual screen, a sound server that plays to nobody,
# driving and photographing that screen, packing the downloads, and running the one for Windows.
need_packages() {
  command -v apt-get >/dev/null || return 0         # elsewhere the game itself names what it misses
  local missing=()
  # For the first build's downloads; it brings libssl along.
  { has_library libssl.so && [ -e /etc/ssl/certs/ca-certificates.crt ]; } || missing+=(ca-certificates)
  if [[ " $* " == *" window "* ]]; then
    local pair
    for pair in libGL.so.1:libgl1 libX11.so.6:libx11-6 libXext.so.6:libxext6 libXcursor.so.1:libxcursor1 libXi.so.6:libxi6 \
      libXrandr.so.2:libxrandr2 libXfixes.so.3:libxfixes3 libXss.so.1:libxss1 libXtst.so.6:libxtst6; do
      has_library "${pair%%:*}" || missing+=("${pair##*:}")
    done
  fi
  if [[ " $* " == *" screen "* ]]; then
    command -v Xvfb >/dev/null || missing+=(xvfb)
    command -v xauth >/dev/null || missing+=(xauth)
    has_library libGLX_mesa.so.0 || missing+=(libglx-mesa0)
    compgen -G '/usr/lib/*/dri/swrast_dri.so' >/dev/null || missing+=(libgl1-mesa-dri)
  fi
  if [[ " $* " == *" sound "* ]]; then
    command -v pulseaudio >/dev/null || missing+=(pulseaudio)
    command -v parec >/dev/null || missing+=(pulseaudio-utils)
  fi
  if [[ " $* " == *" pictures "* ]]; then
    command -v xdotool >/dev/null || missing+=(xdotool)
    command -v openbox >/dev/null || missing+=(openbox)
    command -v import >/dev/null || missing+=(imagemagick)
  fi
  [[ " $* " != *" archives "* ]] || { command -v zip && command -v unzip; } >/dev/null || missing+=(zip unzip)
  [[ " $* " != *" wine "* ]] || command -v wine >/dev/null || missing+=(wine wine64)
  [ -z "${missing[*]}" ] && return

  if [ "$(id -u)" -ne 0 ]; then
    local sudo="sudo "
    command -v sudo >/dev/null || sudo=""
    echo "Some system packages are missing. Run this once$([ "$sudo" ] || echo " as root"), then $0 again:" >&2
    echo "  ${sudo}apt-get update && ${sudo}apt-get install ${missing[*]}" >&2
    exit 1
  fi
  echo "Installing ${missing[*]} ..."
  apt-get update -qq || true                        # one broken package source must not block the others
  alive install "${missing[@]}"
}

install() { DEBIAN_FRONTEND=noninteractive apt-get install -o DPkg::Lock::Timeout=300 -y -qq --no-install-recommends "$@" >/dev/null; }

# alive COMMAND...: runs it, and prints a dot every two seconds, to show that it still works.
alive() {
  local status=0 dots
  while sleep 2 && kill -0 $$ 2>/dev/null; do printf .; done & dots=$!
  "$@" || status=$?
  kill "$dots"
  wait "$dots" 2>/dev/null || true
  echo
  return "$status"
}

has_display() { [ "$(uname)" != Linux ] || [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ]; }

publish() { dotnet publish "$1" -c Release -v:q --tl:off | { grep -vE '^(Build succeeded|Time Elapsed| +0 |$)' || true; }; }

# need_room FOLDER: makes a folder for what is built.
need_room() {
  mkdir -p "$1" 2>/dev/null && [ -w "$1" ] && return
  echo "The game is built in $PWD/artifacts, and you may not write there." >&2
  exit 1
}

# build PROJECT: builds and compiles it ahead into artifacts/publish, unless no source is newer than the last time.
build() {
  local stamp="artifacts/publish/$(basename "$1")/release/.built"
  local sources=(-type d -o -name '*.cs' -o -name '*proj' -o -name '*.props')
  [ -f "$stamp" ] && [ -z "$(find src ./*.props -newer "$stamp" \( "${sources[@]}" \) -print -quit)" ] && return
  need_room "$(dirname "$stamp")"
  touch "$stamp.new"
  echo "Building (the first time it downloads 350 MB, and takes some minutes) ..."
  alive publish "$1"

  # Files saved during the build are built next time: the stamp is dated before it, and they after it, since the compiler skips a project
  # whose files are all older than its last result.
  find src -name '*.cs' -newer "$stamp.new" -exec touch {} +
  mv "$stamp.new" "$stamp"
}

# in_window COMMAND...: runs it on the display, or on a virtual screen if there is none.
in_window() {
  if has_display; then exec "$@"; fi
  echo "There is no display, so this runs on a virtual screen."
  [[ " $* " == *" --picture "* ]] || echo "To see what it shows: ./play --picture picture.png"
  SDL_VIDEO_DRIVER=x11 SDL_AUDIO_DRIVER=${SDL_AUDIO_DRIVER:-dummy} exec xvfb-run -a -s '-screen 0 1280x720x24' "$@"
}
