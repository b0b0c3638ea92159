using System.Numerics;
using Game.Core;

namespace Game.UI;

/// <summary>
/// Covers everything during a scene change and shows the progress. Survives scene changes. Showing it again while
/// it fades out keeps it open.
/// </summary>
public sealed class LoadingScreen : LiveSingleton<LoadingScreen>
{
    /// <summary>Above all other screens.</summary>
    private const int Order = 100;

    private const int PictureCount = 4;
    private const float SecondsForAPicture = 180;
    private const float LeaveDuration = 0.3f;

    private readonly Canvas canvas;
    private readonly CoverImage loadingImg = new();
    private readonly WidgetEffect look;
    private readonly RandomSource dice = new((ulong)Environment.TickCount64);
    private double m_LastTimeChangeBg = -1;
    private Tween leaving;
    private float progress;

    public LoadingScreen()
    {
        Widget cover = new Overlay
        {
            Anchor = Anchor.Fill,
            TouchMode = TouchMode.Blocked,
            Children =
            [
                new Fill(TextStyle.Ink),
                loadingImg,
                new Image("ui-kit-4/shade.bottom") { Anchor = Anchor.BottomEdge, Height = 330, IsStretched = true },
                new Column
                {
                    Anchor = Anchor.Bottom,
                    Margin = new Edges(0, 0, 0, 64),
                    Spacing = 14,
                    Children =
                    [
                        new Label { Text = () => Message ?? LocalizeText.GetLocalize(LocalizeKey.CommonKey._Loading), Style = TextStyle.Label },
                        new UIProgress { Width = 720, Height = 44, Amount = () => progress, Text = () => $"{Percent / 100f:0%}" },
                    ],
                },
            ],
        };
        look = cover.AddEffect();
        canvas = new Canvas(Order) { Name = nameof(LoadingScreen), IsActive = false, Children = [cover] };
    }

    /// <summary>Raised when everything is ready, just before the loading screen fades out. Good for cleaning up.</summary>
    public event Action? Leaving;

    public override TimeKind Time => TimeKind.Real;

    /// <summary>The index of the displayed background.</summary>
    public int CurrentBgIndex { get; private set; }

    public Sprite? Picture => loadingImg.Picture;

    /// <summary>True from <see cref="Show"/> until it has faded out.</summary>
    public bool IsShown => canvas.IsActive;

    /// <summary>Shown instead of "Loading".</summary>
    public string? Message { get; set; }

    /// <summary>Rounds halves to the nearest even number.</summary>
    public int Percent => (int)MathF.Round(progress * 100, MidpointRounding.ToEven);

    public void Show()
    {
        leaving.Stop();
        Look(0);
        Message = null;
        progress = 0;

        if (m_LastTimeChangeBg < 0 || RealTime.Now - m_LastTimeChangeBg > SecondsForAPicture)
            ChangePicture();

        Sprites.Load(loadingImg.Picture!);

        canvas.SetActive(true);
    }

    /// <summary>Fades out. The screen below receives input at once.</summary>
    public void Hide()
    {
        if (!IsShown || leaving.IsRunning)
            return;

        Leaving?.Invoke();
        leaving = Tweens.Count(this, 0, 1, LeaveDuration, Look).Then(Deactivate);
    }

    /// <summary>Removes it without fading.</summary>
    public void Deactivate() => canvas.SetActive(false);

    public void SetProgress(float progress) => this.progress = progress;

    protected override void OnCreated() => Object.Add(canvas);

    private void ChangePicture()
    {
        CurrentBgIndex = dice.Range(0, PictureCount);
        m_LastTimeChangeBg = RealTime.Now;
        loadingImg.Picture = Sprites.Get($"loading-{CurrentBgIndex + 1}");
    }

    private void Look(float left)
    {
        look.Alpha = 1 - left;
        look.Scale = new Vector2(1 + 0.06f * left);
        canvas.TouchMode = left > 0 ? TouchMode.Transparent : TouchMode.Open;
    }
}
