namespace Game.UI;

/// <summary>Sets how the canvas is scaled, depending on the window's aspect ratio.</summary>
public sealed class CanvasScalerProfile : BaseCanvasProfile<CanvasScalerProfile.AspectProfile>
{
    protected override void OnApplyProfile(AspectProfile profile) => Get<Canvas>().MatchMode = profile.ScreenMatchMode;

    public sealed record AspectProfile : CanvasProfile
    {
        public required ScreenMatchMode ScreenMatchMode { get; init; }
    }
}
