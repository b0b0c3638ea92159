using Engine;
using Game.App;

namespace Content.Pictures;

/// <summary>
/// Builds everything that has a template, such as shots, flashes and set pieces, and names the pictures that it asks for in
/// vain. Maps have a check of their own.
/// </summary>
internal static class TemplateCheck
{
    public static IReadOnlyList<Problem> Find(Workspace workspace)
    {
        using Host host = Startup.Start(new HostOptions { FailsOnError = false, IsStrict = false, ConsoleLevel = LogLevel.Error });
        List<Problem> problems = [];
        string template = "";
        host.Log.Written += line => problems.Add(new Problem(Path.Combine(workspace.Source, "art"), 1, 1, $"{template}: {line.Text}"));

        foreach (string address in host.Templates.Addresses.Where(static address => !address.StartsWith("Map/", StringComparison.Ordinal)).ToArray())
        {
            template = address;
            host.Log.Guard(address, () => AskForPictures(host.Templates.Create(address)));
        }

        return problems;
    }

    /// <summary>Particles ask for their pictures only when they are drawn; everything else has asked by now.</summary>
    private static void AskForPictures(SceneObject built)
    {
        foreach (string picture in built.FindAllBelow<Particles>(withInactive: true).SelectMany(static effect => effect.Pictures))
            Sprites.Get(picture);
    }
}
