namespace Package;

/// <summary>A kind of computer that players have.</summary>
/// <param name="Name">What ./package calls it.</param>
/// <param name="Runtime">What the SDK calls it.</param>
internal sealed record PlayerSystem(string Name, string Runtime)
{
    public static readonly PlayerSystem[] All =
    [
        new("windows", "win-x64"),
        new("linux", "linux-x64"),
        new("mac", "osx-arm64"),
        new("mac-intel", "osx-x64"),
    ];

    public bool IsWindows => Runtime.StartsWith("win");

    public bool IsMac => Runtime.StartsWith("osx");
}
