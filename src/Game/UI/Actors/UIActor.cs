using System.Numerics;
using Game.Visuals;

namespace Game.UI;

/// <summary>Shows an animated figure on a screen. The figure's feet are at the middle of the widget's lower edge.</summary>
public class UIActor : Widget
{
    private const float ArtUnitsPerUnit = 100;

    private readonly SceneObject stand = new("Stand");
    private SceneObject? model;

    public UIActor()
    {
        TouchMode = TouchMode.Transparent;
        FigureHeight = 200;
        Add(stand);
    }

    /// <summary>The displayed figure, or null before the first <see cref="Show(string)"/>.</summary>
    public Figure? Figure { get; private set; }

    /// <summary>The figure's height in design pixels. The widget becomes a square of this size.</summary>
    public float FigureHeight
    {
        get;
        set
        {
            field = value;
            Size = new Vector2(value);
        }
    }

    public bool LooksLeft
    {
        get => stand.FacesLeft;
        set => stand.FacesLeft = value;
    }

    /// <summary>The figure's own height in world units.</summary>
    protected virtual float NaturalHeight => Figure == null ? 1 : Figure.Skeleton.Box.Size.Y / ArtUnitsPerUnit;

    /// <summary>The parent of the figure, for effects that follow its position and scale.</summary>
    protected SceneObject Stand => stand;

    /// <summary>Replaces the figure by one of <see cref="Figures"/> and plays its idle clip, if any.</summary>
    public void Show(string figure)
    {
        Clear();
        Figure = Figures.Create(figure);
        model = stand.Add(new SceneObject(figure) { Components = [Figure] }, index: 0);
        if (Figure.Skeleton.Has("idle"))
            SetAnimation(0, "idle", isLoop: true);
    }

    public void Clear()
    {
        model?.Destroy();
        (model, Figure) = (null, null);
    }

    public void SetSkin(string skin) => Figure?.Wear(skin);

    public void SetTimeScale(float timeScale) => Figure?.TimeScale = timeScale;

    /// <summary>Replaces what the track plays. The callbacks belong to this clip only.</summary>
    public void SetAnimation(int track, string animation, bool isLoop, Action<ClipEntry, string>? onEvent = null, Action<ClipEntry>? onComplete = null) =>
        Subscribe(Figure?.Play(track, animation, isLoop), onEvent, onComplete);

    /// <summary>Queues a clip that starts as soon as the track's current one ends.</summary>
    public void AddAnimation(int track, string animation, bool isLoop, Action<ClipEntry, string>? onEvent = null, Action<ClipEntry>? onComplete = null) =>
        Subscribe(Figure?.Queue(track, animation, isLoop), onEvent, onComplete);

    protected override void Draw(Batch batch)
    {
        stand.LocalPosition = new Vector2(DrawnArea.Centre.X, DrawnArea.Min.Y) / PixelsPerUnit;
        stand.LocalScale = new Vector2(FigureHeight / PixelsPerUnit / NaturalHeight);
    }

    private static void Subscribe(ClipEntry? entry, Action<ClipEntry, string>? onEvent, Action<ClipEntry>? onComplete)
    {
        entry?.EventRaised += onEvent;
        entry?.Completed += onComplete;
    }
}
