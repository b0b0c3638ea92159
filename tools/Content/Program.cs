using Content;
using Content.Sheets;

Command[] commands =
[
    new("build", "makes all that the game loads, as far as it changed", ContentBuild.Run),
    new("sheet", "lays drawings side by side in a picture, to look at them", SheetCommand.Run),
];

return Command.Run(commands, args);
