using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>
/// One strip of a reveal: a beam out of the chest in which pictures fly upwards, slow down and stop on its one or two finds.
/// Its origin is the chest's lid. The pictures are placed by the distance that is left to travel, so it cannot stop elsewhere.
/// </summary>
public sealed class FXChestScroller : Widget
{
    public const float AppearDelay = 0.25f;
    public const float RunOutSeconds = 1;

    private const float HoldSeconds = 2;
    private const float GrowSeconds = 0.2f;
    private const float CellsPerSecond = 12;
    private const float Length = 860;
    private const float LargestCell = 216;

    /// <summary>Pictures leave the lid small and have their full size this far from it.</summary>
    private const float FullSizeAt = 460;

    private static readonly Color SpinLight = Color.Hex("B9A8FF");

    private readonly Sprite beam = Sprites.Get("reveal/beam");
    private readonly int targetIndex;
    private readonly float cell;
    private readonly float positionInLine;
    private readonly float beamWidth;
    private readonly Matrix3x2 upright;
    private float time = float.NegativeInfinity;
    private float travelLeft;

    /// <param name="targets">The finds, from the far end towards the lid.</param>
    /// <param name="angle">Degrees from upright, counter-clockwise.</param>
    /// <param name="positionInLine">The distance from the lid at which the first find stops.</param>
    /// <param name="tileWidth">The size of a find at rest.</param>
    public FXChestScroller(IReadOnlyList<RevealTarget> targets, float angle, float positionInLine, float tileWidth)
    {
        TouchMode = TouchMode.Transparent;
        Size = new Vector2(2 * Length);
        AddEffect().Rotation = angle;
        upright = Matrix3x2.CreateRotation(-float.DegreesToRadians(angle));
        (Pictures, cell, this.positionInLine) = (targets[0].Strip, Math.Min(tileWidth * 1.36f, LargestCell), positionInLine);
        beamWidth = tileWidth * 2.1f;
        Items = [.. targets.Select((target, row) => Add(new FXChestRewardItem(target.Loot, tileWidth, hasName: targets.Count == 1) { At = new Vector2(0, positionInLine - row * cell) }))];
        foreach (FXChestRewardItem item in Items)
            item.AddEffect().Rotation = -angle;
        targetIndex = Math.Max(0, Pictures.ToList().IndexOf(Items[0].Picture!));
    }

    public IReadOnlyList<FXChestRewardItem> Items { get; }

    /// <summary>What flies past before the strip stops.</summary>
    public IReadOnlyList<Sprite> Pictures { get; }

    /// <summary>Seconds at full speed.</summary>
    public float TimeStop { get; init; }

    public bool IsRunning { get; private set; }

    /// <summary>The strip has stopped on its finds.</summary>
    public bool IsAtRest { get; private set; }

    /// <summary>The strip has stopped for long enough to be read.</summary>
    public bool Stopped => time >= RestTime + HoldSeconds;

    private float RestTime => TimeStop + RunOutSeconds;

    public void StartScroll(float delay)
    {
        if (!IsRunning)
            (IsRunning, time) = (true, -delay - AppearDelay);
    }

    protected override void OnUpdate(float delta)
    {
        time += delta;
        if (time < 0 || IsAtRest)
            return;

        float before = travelLeft;
        travelLeft = TravelLeft(RestTime - time);
        if (time >= RestTime)
            OnScrollTo();
        else if (time > TimeStop && (int)(before + 0.5f) != (int)(travelLeft + 0.5f))
            Sounds.Play("Chest/Strip");
    }

    protected override void Draw(Batch batch)
    {
        if (time < 0)
            return;

        float length = Length * Ease.OutCubic.At(MathF.Min(time / GrowSeconds, 1));
        float runOut = Math.Clamp((time - TimeStop) / RunOutSeconds, 0, 1);
        float flash = IsAtRest ? MathF.Max(0, 1 - (time - RestTime) * 3) : 0;
        Color light = IsAtRest ? Items[^1].Light.Mixed(Color.White, flash).WithAlpha(0.75f) : SpinLight.Mixed(Color.White, runOut * 0.7f).WithAlpha(0.4f + 0.2f * runOut);
        Bounds area = new(new Vector2(-beamWidth / 2, 0), new Vector2(beamWidth / 2, length));
        batch.Image(beam, Matrix3x2.Identity, area, light);
        if (IsAtRest || Pictures.Count == 0)
            return;

        using (batch.Clip(Matrix3x2.Identity, area))
            DrawPictures(batch);
    }

    /// <summary>In cells: a constant speed, then an even braking over the last second.</summary>
    private static float TravelLeft(float secondsLeft) => secondsLeft >= RunOutSeconds
        ? CellsPerSecond * (secondsLeft - RunOutSeconds / 2)
        : CellsPerSecond * MathF.Max(0, secondsLeft) * secondsLeft / (2 * RunOutSeconds);

    /// <summary>Cell 0 is the first find; higher cells follow it out of the lid.</summary>
    private void DrawPictures(Batch batch)
    {
        int first = (int)MathF.Floor((positionInLine - Length) / cell - travelLeft);
        for (int index = first; positionInLine - (index + travelLeft) * cell is var distance and > 0; index++)
        {
            float size = cell * 0.8f * MathF.Min(1, 0.25f + 0.75f * distance / FullSizeAt);
            float alpha = Math.Clamp((Length - distance) / 140, 0, 1);
            Sprite picture = PictureAt(index);
            Vector2 box = picture.BoxSize * (size / MathF.Max(picture.BoxSize.X, picture.BoxSize.Y));
            batch.Image(picture, upright * Matrix3x2.CreateTranslation(0, distance), Bounds.Around(Vector2.Zero, box), Color.White.WithAlpha(alpha));
        }
    }

    private Sprite PictureAt(int index) => index >= 0 && index < Items.Count && Items[index].Picture is { } find
        ? find
        : Pictures[((targetIndex + index) % Pictures.Count + Pictures.Count) % Pictures.Count];

    private void OnScrollTo()
    {
        IsAtRest = true;
        Sounds.Play("Chest/Stop");
        if (Items.Any(static item => item.IsRare))
            Sounds.Play("Chest/Rare");
        foreach (FXChestRewardItem item in Items)
            item.Active();
    }
}
