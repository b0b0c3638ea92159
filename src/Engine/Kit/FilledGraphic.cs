using System.Numerics;

namespace Engine;

/// <summary>A partly visible picture, such as a health bar.</summary>
public sealed class FilledGraphic(string name) : NineSliceGraphic(name)
{
    /// <summary>From 0 to 1.</summary>
    public float Amount { get; set; } = 1;

    public FillWay Way { get; set; }

    public override void Draw(Batch batch) => batch.Filled(Sprite, Object.DrawMatrix, Area, Amount, Way, Tint);
}
