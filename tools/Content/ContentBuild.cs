using Content.Art;
using Content.Icons;
using Content.Sound;
using Content.Texts;

namespace Content;

/// <summary>Builds all kinds of content in parallel.</summary>
internal static class ContentBuild
{
    private static readonly Action<Workspace>[] Steps =
    [
        ArtBuild.Run,
        IconBuild.Run,
        SoundBuild.Run,
        TextFiles.Check,
        LetterBuild.Run,
    ];

    public static void Run(Workspace workspace, string[] arguments)
    {
        Directory.CreateDirectory(workspace.Output);
        Directory.CreateDirectory(workspace.Cache);
        using FileStream turn = WaitForTurn(Path.Combine(workspace.Cache, "turn"));
        ParallelWork.Run(Steps, step => step(workspace));
    }

    // A Debug and a Release build may run at the same time and write to the same folder.
    private static FileStream WaitForTurn(string path)
    {
        while (true)
        {
            try
            {
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (File.Exists(path))
            {
                Thread.Sleep(50);
            }
        }
    }
}
