# Shared by the checks that play the real program. Each walk has a save and a virtual screen of its own.
. .ci/servers.sh
game=(dotnet out/game/ScriptPlayer.dll)

# Players have a sound card, so the game must also run and end with one.
export SDL_AUDIODRIVER=dummy

# walk NAME SCRIPT OPTION...: the program gives up by itself when a step cannot be done; the time-out is for one that hangs.
walk() {
  local screen display result
  mkfifo "$folder/$2.screen"
  Xvfb -displayfd 3 -screen 0 640x360x24 -nolisten tcp 3>"$folder/$2.screen" 2>/dev/null &
  screen=$!
  read -r display <"$folder/$2.screen"
  DISPLAY=:$display timeout -k 10 600 "${game[@]}" --size 640x360 --folder "$folder/$1" --script ".ci/walks/$2.txt" "${@:3}" 2>&1 | grep --line-buffered -v '^ALSA' >"$folder/$2.log"
  result=${PIPESTATUS[0]}
  kill "$screen"
  return "$result"
}

# The first walk ends with a crash on purpose.
survive() {
  walk player newcomer 2>/dev/null
  [[ $(grep '^>' "$folder/newcomer.log" | tail -n 1) == "> kill"* ]] && walk player resume
}
