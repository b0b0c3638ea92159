using System.Text.RegularExpressions;
using Content;

namespace Game.Tests;

/// <summary>The top-level folders of src/Game are layers: code may use only its own and earlier ones.</summary>
public sealed partial class RoomOrderTests
{
    private static readonly string[] Rooms = ["Core", "Visuals", "Data", "UI", "Online", "Battle", "Meta", "Guilds", "Home", "Modes", "App"];

    [Fact]
    public void No_room_uses_a_later_room()
    {
        string game = Path.Combine(Workspace.Find().Root, "src", "Game");
        List<string> wrong = [];

        foreach (string folder in Directory.GetDirectories(game).Where(folder => Path.GetFileName(folder) is not ("bin" or "obj")))
        {
            string room = Path.GetFileName(folder);
            Assert.Contains(room, Rooms);

            foreach (string file in Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories))
            {
                string code = File.ReadAllText(file);
                if (!code.Contains($"namespace Game.{room};"))
                    wrong.Add($"{Path.GetRelativePath(game, file)} is not in the namespace Game.{room}");

                wrong.AddRange(from Match use in RoomName().Matches(code)
                               where Array.IndexOf(Rooms, use.Groups[1].Value) > Array.IndexOf(Rooms, room)
                               select $"{Path.GetRelativePath(game, file)} uses {use.Value}");
            }
        }

        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    [GeneratedRegex(@"\bGame\.(\w+)")]
    private static partial Regex RoomName();
}
