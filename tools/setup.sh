# Shared by the scripts that start something: brings what a fresh machine lacks, and says so.

need_dotnet() {
  if ! dotnet --list-sdks 2>/dev/null | grep -q '^10\.'; then
    echo "Gatebreakers needs the .NET 10 SDK. Get it from https://dotnet.microsoft.com/download/dotnet/10.0" >&2
    exit 1
  fi
}

# Other systems always have one.
has_display() {
  [[ $OSTYPE != linux* || -n ${DISPLAY:-}${WAYLAND_DISPLAY:-} ]]
}

# Said before a long build; the game itself says it too, when the display does not answer.
need_display() {
  if ! has_display && [[ " $* " != *" --help "* ]]; then
    echo "Gatebreakers needs a display to open its window. Start it on a desktop, or under a virtual screen: xvfb-run ./play" >&2
    exit 1
  fi
}

# The SDK takes longer to find that nothing has changed than the game takes to start, so compare the dates of the files first.
build_game() {
  need_dotnet
  local built=out/game/built project
  if [[ -f $built && -f out/content/built ]]; then
    [[ -n $(find src content tools/{Content,Play,ScriptPlayer,TextKeys} ./*.props global.json \( -name bin -o -name obj \) -prune -o -newer "$built" -print) ]] || return 0
  fi

  if [[ ! -f $built ]]; then
    echo "Building the game. The first time takes up to two minutes."
    # A compiler that waits for the next project would hold a gigabyte while all pictures and sounds are made.
    export UseSharedCompilation=false
  fi
  # A first build adds these folders, which the next start would take for a change.
  for project in {src,tools}/*/*.csproj; do mkdir -p "${project%/*}"/{bin,obj}; done
  mkdir -p out/game
  touch "$built.next"
  dotnet publish tools/ScriptPlayer -c Release --use-current-runtime -p:PublishReadyToRun=true -o out/game -v m --nologo &&
    mv "$built.next" "$built"
}

# need_packages WHAT COMMAND PACKAGE...: installs the packages unless the command exists. Only root on Debian can.
need_packages() {
  local what=$1 command=$2
  shift 2
  command -v "$command" >/dev/null && return
  if [[ $EUID != 0 ]] || ! command -v apt-get >/dev/null; then
    echo "This needs $what: install $*." >&2
    exit 1
  fi

  echo "Installing $what ($*)."
  apt-get update -qq
  DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@" >/dev/null
}

# A screen in memory with software GL, for machines without a display.
need_virtual_screen() {
  need_packages "a virtual screen" xvfb-run xvfb xauth
  need_packages "a virtual screen" xauth xauth
}

# Without one, a window on the virtual screen cannot be minimised.
need_window_manager() {
  need_packages "a window manager" openbox openbox
}

# Plays into a file, so it needs no sound card.
need_sound_server() {
  need_packages "a sound server" pulseaudio pulseaudio
  need_packages "a sound recorder" parecord pulseaudio-utils
}

# Debian keeps PostgreSQL's programs outside the search path.
postgres_folder() {
  local found=(/usr/lib/postgresql/*/bin/initdb)
  # The Bash of a Mac cannot count from the end.
  local last=${found[${#found[@]} - 1]}
  if [[ -x $last ]]; then dirname "$last"; else dirname "$(command -v initdb || echo /missing/initdb)"; fi
}

need_postgres() {
  need_packages "PostgreSQL" "$(postgres_folder)/initdb" postgresql
}

# Pictures are large blocks of new memory, which the system hands out far faster in large pages.
use_large_pages() {
  export GLIBC_TUNABLES=${GLIBC_TUNABLES:-glibc.malloc.hugetlb=1}
}
