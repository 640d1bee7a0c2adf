# Used by ./play, ./test and .ci/run. It has what Linux needs for a window, and a virtual screen if there is no real one.
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1
# ./test reads the lines of the test runner, which would otherwise be in the machine's language.
export DOTNET_CLI_UI_LANGUAGE=en
# Neither the build nor the game needs the system's tables of languages. Without this line the .NET SDK would refuse to start
# on machines that have none.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1
# PulseAudio comes first for sound. PipeWire offers it, too. With PipeWire's own way the game would not hear that the sound
# server has restarted, and would stay silent from then on.
export ALSOFT_DRIVERS=${ALSOFT_DRIVERS-pulse,}

need_libraries() {
  [ "$(uname)" = Linux ] || return 0
  command -v dotnet >/dev/null || { echo "Missing: the .NET SDK 10 (https://dot.net)" >&2; exit 1; }
  # The lists are read as a whole before they are searched. A grep that has found its line would break the pipe, which
  # counts as a failure.
  local missing=() pair libraries fonts
  libraries=$(PATH=$PATH:/usr/sbin:/sbin ldconfig -p 2>/dev/null) || true
  fonts=$(fc-list 2>/dev/null) || true
  [ -n "${DISPLAY:-}" ] || { command -v xvfb-run && command -v xauth; } >/dev/null || missing+=(xvfb xauth)
  for pair in libGL.so.1:libgl1 libX11.so.6:libx11-6 libXcursor.so.1:libxcursor1 libXi.so.6:libxi6 \
    libXinerama.so.1:libxinerama1 libXrandr.so.2:libxrandr2 libfontconfig.so.1:libfontconfig1; do
    [[ $libraries == *"${pair%%:*}"* ]] || missing+=("${pair##*:}")
  done
  compgen -G '/usr/lib*/dri/*_dri.so' >/dev/null || compgen -G '/usr/lib/*/dri/*_dri.so' >/dev/null ||
    missing+=(libgl1-mesa-dri)
  [[ $fonts == *NotoSansArabic* ]] || missing+=(fontconfig fonts-noto-core)
  [[ $fonts == *NotoSansCJK* ]] || missing+=(fonts-noto-cjk)
  [ ${#missing[@]} -eq 0 ] && return 0
  if command -v apt-get >/dev/null && [ "$(id -u)" = 0 ] && install_packages "${missing[@]}"; then
    return 0
  fi
  # The game may run all the same, since most of these packages are fonts and the like.
  echo "Missing on this machine (Debian's package names): ${missing[*]}" >&2
}

install_packages() {
  apt-get update -qq
  DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@" >/dev/null
}

# Installs the Debian package of a program that is not there.
need_program() {
  command -v "$1" >/dev/null && return 0
  [ "$(id -u)" = 0 ] || { echo "Missing on this machine: $2" >&2; exit 1; }
  install_packages "$2"
}

# Runs a command with a screen: the real one, or a virtual one that ends with it.
on_a_screen() {
  if [ "$(uname)" = Linux ] && [ -z "${DISPLAY:-}" ]; then
    xvfb-run -a -s "-screen 0 1280x720x24" "$@"
  else
    "$@"
  fi
}
