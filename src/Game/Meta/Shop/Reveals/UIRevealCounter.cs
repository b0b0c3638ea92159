using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>A total beside the chest that climbs while the strips spin.</summary>
public sealed class UIRevealCounter : UIPill
{
    private const float RestScale = 1.3f;

    private readonly WidgetEffect pose;
    private ResourceData total = new();
    private float share;

    public UIRevealCounter()
    {
        IsVisible = false;
        LocalScale = new Vector2(RestScale);
        pose = AddEffect();
        Text = () => $"+{Shown.AsScore()}";
    }

    public double Shown => Math.Floor(Math.Floor(total.Value) * share);

    public void Set(ResourceData data)
    {
        total = data;
        string? picture = LootLook.Of(data).Picture?.Name;
        Icon = () => picture;
    }

    public void Appear()
    {
        IsVisible = true;
        Celebration.Burst(IconPlace, TextStyle.Small.Color);
    }

    /// <summary>Counts from 0 to the total, trembling, and ends with a pop.</summary>
    public async Task RunIncreaseReward(float seconds)
    {
        await Until(Tweens.Count(this, 0, 1, seconds, Climb).With(Ease.Linear));
        share = 1;
        await Until(Tweens.Count(this, 1, 1.6f, 0.15f, Resize));
        Tweens.Count(this, 1.6f, 1, 0.1f, Resize).With(Ease.OutCubic);
    }

    private void Climb(float part)
    {
        share = part;
        Resize(1 + 0.04f * MathF.Sin((RealTime.Now * 10).Within(1) * MathF.Tau));
    }

    private void Resize(float scale) => pose.Scale = new Vector2(scale);
}
