/*
 * Builds a self-contained folder of the game for one system and packs it as an archive. Build
 * publishes the program, copies the content beside it, describes the bundle on a Mac and collects
 * licences; Pack may follow only when Build has returned true. The steps depend on their order,
 * because the licence search reads what publishing has left in the program folder. Paths start at
 * the repository root, which is found once by walking up from the tool's own folder.
 */
using System.Diagnostics;
using System.Formats.Tar;
using System.IO.Compression;
using System.Text;

namespace Package;

/// <summary>The game with its runtime and content, as players of one system get it.</summary>
internal sealed class PlayerFolder(PlayerSystem system, bool hasScripts)
{
    public const string SCRIPTS = "--with-scripts";

    private const string Game = "Gatebreakers";

    private static readonly string Root = FindRoot();

    /// <summary>A Mac takes a folder with this ending for a program.</summary>
    private static readonly string Bundle = $"{Game}.app/Contents";

    /// <summary>
    /// The property hides the Path class within this type, hence the full System.IO.Path elsewhere.
    /// The name differs with scripts, so both variants of a system can lie side by side.
    /// </summary>
    public string Path { get; } = System.IO.Path.Combine(Root, "out", "package", $"{Game}-{system.Name}{(hasScripts ? "-scripts" : "")}");

    private string Project => System.IO.Path.Combine(Root, hasScripts ? "tools/ScriptPlayer" : "src/Desktop");

    /// <summary>Where the program and all that it needs lie.</summary>
    private string ProgramFolder => system.IsMac ? System.IO.Path.Combine(Path, Bundle, "MacOS") : Path;

    public bool Build()
    {
        // Leftovers of an earlier build would end up in the archive, and File.Copy, which does not
        // overwrite, would throw at them.
        if (Directory.Exists(Path))
            Directory.Delete(Path, recursive: true);

        if (!Publish())
            return false;

        CopyContent();

        if (system.IsMac)
            DescribeBundle();

        // False if a text is missing, although the folder is then complete but for that text.
        return AddLicences();
    }

    /// <summary>Makes the archive and returns its path.</summary>
    public string Pack()
    {
        string archive = Path + (system.IsWindows ? ".zip" : ".tar.gz");
        // Creating a zip throws if the file exists, while deleting a file that does not exist does
        // nothing. The archive lies beside the folder, so it never packs itself.
        File.Delete(archive);

        if (system.IsWindows)
        {
            ZipFile.CreateFromDirectory(Path, archive, CompressionLevel.Optimal, includeBaseDirectory: true);
            return archive;
        }

        // Unlike zip, tar marks the program as executable, wherever it is packed.
        using GZipStream file = new(File.Create(archive), CompressionLevel.Optimal);
        TarFile.CreateFromDirectory(Path, file, includeBaseDirectory: true);
        return archive;
    }

    private bool Publish()
    {
        using Process build = Process.Start(new ProcessStartInfo("dotnet",
        [
            "publish", Project, "--configuration", "Release", "--runtime", system.Runtime, "--self-contained", "true",
            "-p:PublishReadyToRun=true", "-p:DebugType=embedded", "--output", ProgramFolder, "--verbosity", "quiet", "--nologo",
        ])
        {
            WorkingDirectory = Root,
        })!;
        build.WaitForExit();
        // The output is not redirected, so errors of the SDK show in the console and the exit code
        // is enough here.
        return build.ExitCode == 0;
    }

    private void CopyContent()
    {
        string content = System.IO.Path.Combine(Root, "out", "content");

        foreach (string file in Directory.GetFiles(content, "*", SearchOption.AllDirectories))
        {
            // The relative path keeps subfolders: out/content/fonts/a.ttf becomes
            // content/fonts/a.ttf beside the program. The mark is skipped only at the top level.
            string name = System.IO.Path.GetRelativePath(content, file);
            string copy = System.IO.Path.Combine(ProgramFolder, "content", name);
            // File.Copy does not create folders.
            Directory.CreateDirectory(System.IO.Path.GetDirectoryName(copy)!);

            // The build's own mark.
            if (name != "built")
                File.Copy(file, copy);
        }
    }

    private bool AddLicences()
    {
        Licences licences = new(Root, System.IO.Path.Combine(Path, "licences"));
        // Find needs both folders: the program's for the list of libraries, and the project's for
        // the places where packages are stored.
        IReadOnlyList<string> missing = licences.Collect(SharedPackage.Find(ProgramFolder, Project));

        foreach (string file in missing)
            Console.Error.WriteLine($"A licence text that players need is missing: {file}");

        return missing.Count == 0;
    }

    private void DescribeBundle()
    {
        string resources = System.IO.Path.Combine(Path, Bundle, "Resources");
        // This also creates Contents if needed, into which Info.plist is written below.
        Directory.CreateDirectory(resources);
        File.Copy(System.IO.Path.Combine(Root, "out", "icon.icns"), System.IO.Path.Combine(resources, "icon.icns"));
        File.WriteAllText(System.IO.Path.Combine(Path, Bundle, "Info.plist"), $"""
            <?xml version="1.0" encoding="UTF-8"?>
            <!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
            <plist version="1.0">
            <dict>
              <key>CFBundleName</key><string>{Game}</string>
              <key>CFBundleIdentifier</key><string>{Game.ToLowerInvariant()}</string>
              <key>CFBundleExecutable</key><string>{(hasScripts ? "ScriptPlayer" : Game)}</string>
              <key>CFBundleIconFile</key><string>icon</string>
              <key>CFBundlePackageType</key><string>APPL</string>
              <key>CFBundleVersion</key><string>1</string>
              <key>NSHighResolutionCapable</key><true/>
            </dict>
            </plist>

            """, new UTF8Encoding(encoderShouldEmitUTF8Identifier: false));
    }

    private static string FindRoot()
    {
        DirectoryInfo? folder = new(AppContext.BaseDirectory);

        // Climbs until a folder holds the solution file; past the drive's root, Parent is null and
        // the tool stops with an exception.
        while (folder != null && !File.Exists(System.IO.Path.Combine(folder.FullName, $"{Game}.slnx")))
            folder = folder.Parent;

        return folder?.FullName ?? throw new DirectoryNotFoundException("The tool runs inside the repository only.");
    }
}
