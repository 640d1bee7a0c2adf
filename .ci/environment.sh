# Sourced by ./play, ./test and .ci/run: what Linux needs for a window, and a virtual screen where there is no real one.
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1

need_libraries() {
  [ "$(uname)" = Linux ] || return 0
  command -v dotnet >/dev/null || { echo "Missing: the .NET SDK 10 (https://dot.net)" >&2; exit 1; }
  local missing=()
  [ -n "${DISPLAY:-}" ] || { command -v xvfb-run && command -v xauth; } >/dev/null || missing+=(xvfb xauth)
  local pair
  for pair in libGL.so.1:libgl1 libX11.so.6:libx11-6 libXcursor.so.1:libxcursor1 libXi.so.6:libxi6 \
    libXinerama.so.1:libxinerama1 libXrandr.so.2:libxrandr2 libfontconfig.so.1:libfontconfig1; do
    ldconfig -p | grep -q "${pair%%:*}" || missing+=("${pair##*:}")
  done
  ls /usr/lib/*/dri/*_dri.so >/dev/null 2>&1 || missing+=(libgl1-mesa-dri)
  command -v fc-list >/dev/null && fc-list 2>/dev/null | grep -qi 'NotoSansArabic' || missing+=(fontconfig fonts-noto-core)
  command -v fc-list >/dev/null && fc-list 2>/dev/null | grep -qi 'NotoSansCJK' || missing+=(fonts-noto-cjk)
  [ ${#missing[@]} -eq 0 ] && return 0
  if command -v apt-get >/dev/null && [ "$(id -u)" = 0 ]; then
    apt-get update -qq
    DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null
  else
    echo "Missing on this machine (Debian's package names): ${missing[*]}" >&2
  fi
}

# Installs the Debian package of a program that is not there.
need_program() {
  command -v "$1" >/dev/null && return 0
  [ "$(id -u)" = 0 ] || { echo "Missing on this machine: $2" >&2; exit 1; }
  apt-get update -qq
  DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$2" >/dev/null
}

# Runs a command with a screen: the real one, or a virtual one that ends with it.
on_a_screen() {
  if [ "$(uname)" = Linux ] && [ -z "${DISPLAY:-}" ]; then
    xvfb-run -a -s "-screen 0 1280x720x24" "$@"
  else
    "$@"
  fi
}
