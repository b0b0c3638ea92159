using System.Numerics;
using Game.Core;

namespace Game.Online;

/// <summary>Names a folder on this computer. A long path loses its beginning, so that the rest stays readable.</summary>
public sealed class UIFolderLine : Label
{
    private const int LongestPath = 56;

    /// <param name="key">A text with a place for the path.</param>
    /// <param name="path">The folder.</param>
    public UIFolderLine(string key, string path)
    {
        string text = LocalizeText.GetLocalize(key, path.Length > LongestPath ? $"...{path[^LongestPath..]}" : path);
        Text = () => text;
        Style = TextStyle.Small;
        Wraps = true;
        MaxWidth = 900;
        TextAlign = new Vector2(0.5f);
    }
}
