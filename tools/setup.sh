# Shared by ./play, ./test, ./bench and the checks: brings what a fresh machine lacks, and says so.

need_dotnet() {
  if ! dotnet --list-sdks 2>/dev/null | grep -q '^10\.'; then
    echo "Gatebreakers needs the .NET 10 SDK. Get it from https://dotnet.microsoft.com/download/dotnet/10.0" >&2
    exit 1
  fi
}

# A screen in memory with software GL, for machines without a display.
need_virtual_screen() {
  command -v xvfb-run >/dev/null && command -v xauth >/dev/null && return
  if ! command -v apt-get >/dev/null; then
    echo "A virtual screen is needed: install xvfb and xauth." >&2
    exit 1
  fi

  echo "Installing a virtual screen (xvfb, xauth)."
  apt-get update -qq
  DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends xvfb xauth >/dev/null
}
