/*
 * Copies the files directly in the source's fonts folder to the output's, which is created if
 * needed, overwriting those of the same name.
 */
namespace Content;

/// <summary>Fonts are read as they are.</summary>
internal static class FontBuild
{
    public static void Run(Workspace workspace)
    {
        string target = Directory.CreateDirectory(Path.Combine(workspace.Output, "fonts")).FullName;

        foreach (string file in Directory.GetFiles(Path.Combine(workspace.Source, "fonts")))
            File.Copy(file, Path.Combine(target, Path.GetFileName(file)), overwrite: true);
    }
}
