using System.Numerics;

namespace Game.UI;

/// <summary>Moves a widget to a place that fits the window's shape.</summary>
public sealed class RectTransformProfile : BaseCanvasProfile<RectTransformProfile.Profile>
{
    protected override void OnApplyProfile(Profile profile) => Get<Widget>().At = profile.LocalPos;

    public sealed record Profile : CanvasProfile
    {
        public required Vector2 LocalPos { get; init; }
    }
}
