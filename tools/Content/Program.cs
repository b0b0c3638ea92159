using Content;
using Content.Sheets;
using Content.Sound;
using Content.Tables;
using Content.Texts;

Command[] commands =
[
    new("build", "makes all that the game loads, as far as it changed", ContentBuild.Run),
    new("sheet", "lays drawings side by side in a picture, to look at them", SheetCommand.Run),
    new("sounds", "[MUSIC]   measures all sounds, or the tracks of one piece of music", SoundCheck.Run),
    new("hear", "SOUND FILE.wav   writes a sound for ears and other tools", SoundExport.Run),
    new("texts", "finds texts that code asks for and nobody wrote, and such that nobody asks for", TextCheck.Run),
    new("tables", "writes the tables whose rows follow formulas", FormulaTables.Run),
    new("check", "names every wrong cell of the tables", CheckCommand.Run),
    new("data", "hero NAME | enemy NAME | loot TEXT   shows what the rows make of it", DataCommand.Run),
];

return Command.Run(commands, args);
