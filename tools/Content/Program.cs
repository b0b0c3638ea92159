using Content;

Command[] commands =
[
    new("build", "makes all that the game loads, as far as it changed", ContentBuild.Run),
];

return Command.Run(commands, args);
