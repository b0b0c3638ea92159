using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.UI;

namespace Play;

/// <summary>Measures for how long parts of the battle's display lie over an enemy. Call <see cref="Watch"/> after each frame.</summary>
public sealed class HiddenWatch
{
    private static readonly Vector2 LargestPart = new(900, 400);

    private readonly Dictionary<string, int> covers = [];

    /// <summary>The steps in which any enemy was in view.</summary>
    public int Steps { get; private set; }

    /// <summary>The steps in which the middle of an enemy was covered.</summary>
    public int HiddenSteps { get; private set; }

    /// <summary>What hid the enemies, the worst first.</summary>
    public IEnumerable<string> Covers => covers.OrderByDescending(static cover => cover.Value).Select(static cover => $"{cover.Key} {cover.Value}");

    public void Watch(IReadOnlyList<ActorBase> enemies)
    {
        if (GameUIPanel.Instance is not { IsOpen: true } display)
            return;

        Vector2[] seen = [.. enemies.Where(static enemy => !enemy.IsDead && enemy.IsActivated).Select(static enemy => enemy.GetMidPos()).Where(Camera.Main.DrawnArea.Contains)];
        if (seen.Length == 0)
            return;

        Steps++;
        string? cover = null;
        foreach (Vector2 middle in seen)
            cover ??= FindCover(display, Screens.Current.FromWindow(Camera.Main.ToWindow(middle)))?.Outer?.GetType().Name;
        if (cover == null)
            return;

        HiddenSteps++;
        covers[cover] = covers.GetValueOrDefault(cover) + 1;
    }

    /// <summary>The innermost picture or text at a point. Flashes and frost fill the window and are seen through.</summary>
    private static Widget? FindCover(Widget widget, Vector2 point)
    {
        if (widget is TargetAim || !widget.IsSeen || widget.Find<SeeThrough>() is { IsFaint: true })
            return null;

        foreach (Widget child in widget.Children.OfType<Widget>())
        {
            if (FindCover(child, point) is { } cover)
                return cover;
        }

        bool isDrawn = widget is Image or Label { Size.X: > 1 } or Fill;
        return isDrawn && widget.Size.X < LargestPart.X && widget.Size.Y < LargestPart.Y && widget.IsUnder(point) ? widget : null;
    }
}
