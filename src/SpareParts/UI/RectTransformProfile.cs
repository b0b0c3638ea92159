using System.Numerics;

namespace Game.UI;

/// <summary>Positions a widget depending on the window's aspect ratio.</summary>
public sealed class RectTransformProfile : BaseCanvasProfile<RectTransformProfile.Profile>
{
    protected override void OnApplyProfile(Profile profile) => Get<Widget>().At = profile.LocalPos;

    public sealed record Profile : CanvasProfile
    {
        public required Vector2 LocalPos { get; init; }
    }
}
