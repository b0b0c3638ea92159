namespace Game.UI;

/// <summary>Lets a whole sheet grow in the way that suits the window's shape.</summary>
public sealed class CanvasScalerProfile : BaseCanvasProfile<CanvasScalerProfile.AspectProfile>
{
    protected override void OnApplyProfile(AspectProfile profile) => Get<Canvas>().MatchMode = profile.ScreenMatchMode;

    public sealed record AspectProfile : CanvasProfile
    {
        public required ScreenMatchMode ScreenMatchMode { get; init; }
    }
}
