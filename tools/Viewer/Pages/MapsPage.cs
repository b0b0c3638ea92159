/*
 * Shows one map, or a group of maps in turn, with figures at their points. Build places the
 * camera, then tells from the first word whether a group is meant: if some maps match, ShowEach
 * shows each for a few steps, otherwise the word is taken as the name of a map. Show hangs
 * everything on the map's own room, so destroying the room clears the map away before the next.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Data;
using Game.Visuals;

namespace Viewer;

/// <summary>A map with its backdrop, the hero at its start and a few enemies at its spawn points.</summary>
internal sealed class MapsPage : Page
{
    private const int StepsPerMap = 5;

    /// <summary>
    /// Who stands at which kind of spawn point. A map without one of these points just shows fewer
    /// enemies.
    /// </summary>
    private static readonly (ESpawnPoint Point, string Figure)[] Cast =
        [(ESpawnPoint.P2, "Mossback"), (ESpawnPoint.P5, "Duskwing"), (ESpawnPoint.P8, "Logback")];

    public override string Address => "Maps/GateInMist";

    public override string Shows =>
        $"a map; \"Maps/GateInMist/-5/2\" moves the view from its middle; \"Maps/World2\" or \"Maps/All\" shows each map for {StepsPerMap} steps";

    public override void Build(SceneObject root, string address)
    {
        string[] words = RestOf(address).Split('/');
        // "Maps/GateInMist/-5/2" puts the view at (-5, 5.2).
        Camera.Main.Teleport(new Vector2(Number(1), 3.2f + Number(2)));
        // "World2" is compared as a whole word with the world of each map, and "All" takes them
        // all. A map's own name matches neither, so the group stays empty.
        string[] group = [.. MapFiles.Names.Where(name => words[0] == "All" || words[0] == $"World{MapFiles.Get(name).World}")];
        if (group.Length > 0)
            root.Run(ShowEach(root, group));
        else
            Show(root, words[0]);

        // A word that isn't there counts as 0, but one that isn't a number throws. The fixed
        // culture keeps the point as decimal sign on machines with other settings.
        float Number(int index) => index < words.Length ? float.Parse(words[index], CultureInfo.InvariantCulture) : 0;
    }

    private static async Task ShowEach(SceneObject root, string[] names)
    {
        foreach (string name in names)
        {
            SceneObject shown = Show(root, name);
            for (int step = 0; step < StepsPerMap; step++)
                await root.NextStep();
            // Removes the last map too, so nothing is left to see after the round.
            shown.Destroy();
        }
    }

    private static SceneObject Show(SceneObject root, string name)
    {
        SceneObject room = root.Add(Host.Current.Templates.Create($"Map/{name}"));
        Map map = room.Get<Map>();
        // The limits belong to the map, so they are set anew for each one shown.
        Camera.Main.Limits = map.ViewBoundary;
        room.Add(map.CreateBackdrop(map.Layout.World));
        AddFigure(room, "Portal", map.PortalPoint.Position, DrawLayers.Ground - 1, "idle");
        AddFigure(room, "NormalHero", map.PlayerSpawnPoint.Position, DrawLayers.Hero, "idle/normal");
        foreach ((ESpawnPoint id, MapCell cell) in map.Layout.Points)
        {
            foreach ((_, string figure) in Cast.Where(member => member.Point == id))
                AddFigure(room, figure, map.Layout.FootOf(cell), DrawLayers.Enemies, "idle").FacesLeft = true;
        }

        return room;
    }

    private static SceneObject AddFigure(SceneObject room, string name, Vector2 position, int layer, string clip)
    {
        Figure figure = Figures.Create(name);
        figure.DrawLayer = layer;
        figure.Play(0, clip, true);
        return room.Add(new SceneObject(name) { LocalPosition = position, Components = [figure] });
    }
}
