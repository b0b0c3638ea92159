# Shared by the checks with guild servers. What they start and write goes with them.
folder=$(mktemp -d)

# Each background job leads a process group of its own, so that what it has started ends with it.
set -m
trap 'for job in $(jobs -p); do kill -- "-$job" 2>/dev/null; done; wait; rm -rf "$folder"' EXIT

# fail REASON [LOG...]: without a name, all logs are shown.
fail() {
  local reason=$1 log
  shift
  for log in "${@:-*}"; do
    tail -n 25 "$folder"/$log.log
  done
  echo "The check failed: $reason"
  exit 1
}

# await LOG TEXT
await() {
  for _ in {1..1200}; do
    grep -qF -- "$2" "$folder/$1.log" 2>/dev/null && return
    sleep 0.1
  done
  fail "$1 never said \"$2\"." "$1"
}

# serve NAME OPTION...: sets $server to its process and $address to what it prints.
serve() {
  dotnet src/Server/bin/Release/net10.0/Server.dll --folder "$folder/$1" "${@:2}" >"$folder/$1.log" 2>&1 &
  server=$!
  await "$1" "./play --server"
  address=$(grep -o "http[^']*" "$folder/$1.log")
}
