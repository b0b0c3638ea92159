using System.Numerics;

namespace Game.UI;

/// <summary>A picture that covers its whole rectangle and keeps its proportions. Excess parts are cut off by the window.</summary>
public class CoverImage : Widget
{
    public CoverImage() => Anchor = Anchor.Fill;

    public Sprite? Picture { get; set; }

    protected override void Draw(Batch batch)
    {
        if (Picture is not { } picture)
            return;

        Bounds area = DrawnArea;
        float scale = MathF.Max(area.Size.X / picture.BoxSize.X, area.Size.Y / picture.BoxSize.Y);
        batch.Image(picture, Matrix3x2.Identity, Bounds.Around(area.Centre, picture.BoxSize * scale), Color.White);
    }
}

/// <summary>The background that the loading screen showed last, for a seamless change to the next screen.</summary>
public sealed class UIBackgroundChangeSync : CoverImage
{
    protected override void OnRefresh() => Picture = LoadingScreen.Instance?.Picture;
}
