# Shared by ./play, ./test and CI: gets what a fresh machine lacks, or says exactly what to install.

has_library() { PATH="$PATH:/sbin:/usr/sbin" ldconfig -p 2>/dev/null | grep -F "$1" >/dev/null; }

need_dotnet() {
  export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1
  dotnet --list-sdks 2>/dev/null | grep -E '^[1-9][0-9]\.' >/dev/null && return
  echo "Lantern Shadow needs the .NET SDK, version 10 or later, and this machine has none." >&2
  echo "Install it from https://dotnet.microsoft.com/download (on Ubuntu: sudo apt-get install dotnet-sdk-10.0), then run $0 again." >&2
  exit 1
}

# need_packages [window] [screen] [pictures]: the script library and the font always; the rest for a window,
# a virtual screen, and driving and photographing that screen.
need_packages() {
  command -v apt-get >/dev/null || return 0         # elsewhere the game itself names what it misses
  local missing=()
  has_library libluajit-5.1.so.2 || missing+=(libluajit-5.1-2)
  [ -n "$(find /usr/share/fonts -iname 'LXGWWenKai-Regular*' -print -quit 2>/dev/null)" ] || missing+=(fonts-lxgw-wenkai)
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
  if [[ " $* " == *" pictures "* ]]; then
    command -v xdotool >/dev/null || missing+=(xdotool)
    command -v import >/dev/null || missing+=(imagemagick)
  fi
  [ ${#missing[@]} -eq 0 ] && return

  if [ "$(id -u)" -ne 0 ]; then
    echo "Some system packages are missing. Run this once, then $0 again:" >&2
    echo "  sudo apt-get update && sudo apt-get install ${missing[*]}" >&2
    exit 1
  fi
  echo "Installing ${missing[*]} ..."
  apt-get update -qq
  DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null
}

has_display() { [ "$(uname)" != Linux ] || [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ]; }

# build PROJECT: a release build, skipped while no source is newer than the last one.
build() {
  local stamp="artifacts/bin/$(basename "$1")/release/.built"
  if [ -f "$stamp" ] && [ -z "$(find src tools tests ./*.props -newer "$stamp" \( -type d -o -name '*.cs' -o -name '*proj' -o -name '*.props' \) -print -quit)" ]; then
    return
  fi
  echo "Building (the first time takes a minute) ..."
  dotnet build "$1" -c Release -v:q --tl:off | { grep -vE '^(Build succeeded|Time Elapsed| +0 |$)' || true; }
  touch "$stamp"
}

# in_window COMMAND...: runs it on the display, or on a virtual screen if there is none.
in_window() {
  has_display && exec "$@"
  echo "There is no display, so this runs on a virtual screen. To see what it shows: ./play --picture picture.png"
  SDL_AUDIO_DRIVER=${SDL_AUDIO_DRIVER:-dummy} exec xvfb-run -a -s '-screen 0 1280x720x24' "$@"
}
