using System.Globalization;
using Game.Core;

namespace Game.Online;

/// <summary>The number of this build, as the store counts them.</summary>
public static class BuildNumber
{
    private const string Address = "Version_Android";

    /// <summary>0 when it cannot be read.</summary>
    public static int BundleVersion =>
        int.TryParse(ResourcesLoader.Instance.LoadResource<string>(Address), CultureInfo.InvariantCulture, out int version) ? version : 0;
}
