using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>A drum of talents behind a window. It ticks at each one that passes, slows down and stops with a thud.</summary>
public sealed class UITalentReel : Button
{
    /// <summary>The entry on which the reel stops; the one before it shows at the window's edge.</summary>
    private const int Stop = 1;
    private const float Pitch = 212;
    private const float StartSeconds = 0.3f;
    private const double ShortestTick = 0.06;

    private static readonly Color Drum = Color.Hex("FBF1DA");

    private readonly Sprite frame = Sprites.Get("talents/reel");
    private readonly WidgetEffect thud;
    private IReadOnlyList<TalentEntity> entries = [];
    private float position;
    private double lastTick;

    public UITalentReel()
    {
        Size = frame.BoxSize;
        IsFocusable = false;
        thud = AddEffect();
    }

    /// <summary>A hurried click was not meant for the talent on which the reel has just stopped.</summary>
    public override bool TakesClicks => PanelManager.Instance is not { IsJustUncovered: true };

    /// <summary>Runs from the last entry back to the second.</summary>
    public async Task Spin(IReadOnlyList<TalentEntity> talents, float duration)
    {
        (entries, position) = (talents, talents.Count - 1);
        Sounds.Play(AddressableName.SFX_Scroll_Buff);
        await Wait(StartSeconds);
        await Until(Tweens.Count(this, position, Stop, duration, Turn).With(Ease.OutExpo));

        position = Stop;
        Sounds.Play(AddressableName.SFX_Scroll_Buff_End);
        Tweens.Count(this, -18, 0, 0.3f, drop => thud.Shift = new Vector2(0, drop)).With(Ease.OutBack);
    }

    protected override void Draw(Batch batch)
    {
        Bounds window = DrawnArea.GrownBy(-14);
        batch.Rectangle(Matrix3x2.Identity, window, Drum);
        using (batch.Clip(Matrix3x2.Identity, window))
        {
            for (int i = Math.Max((int)position - 1, 0); i < Math.Min(position + 2, entries.Count); i++)
            {
                Vector2 centre = new(0, (position - i) * Pitch);
                DrawPicture(batch, ResourcesLoader.GetSprite(AtlasName.Talent, entries[i].Quality), centre, 196);
                DrawPicture(batch, ResourcesLoader.GetSprite(AtlasName.Talent, entries[i].StatKey), centre, 132);
            }
        }

        batch.Centered(frame, Vector2.Zero);
    }

    private static void DrawPicture(Batch batch, Sprite? picture, Vector2 centre, float size)
    {
        if (picture != null)
            batch.Centered(picture, centre, scale: size / Math.Max(picture.BoxSize.X, picture.BoxSize.Y));
    }

    private void Turn(float to)
    {
        if (MathF.Round(to) != MathF.Round(position) && RealTime.Now - lastTick >= ShortestTick)
        {
            lastTick = RealTime.Now;
            Sounds.Play("SFX/UI/sfx_tick", 0.5f);
        }

        position = to;
    }
}
