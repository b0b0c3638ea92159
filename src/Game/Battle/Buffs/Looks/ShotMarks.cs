using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Draws a card's mark on the bullets that <see cref="ShotMarkTurns"/> gives it. The bullets' templates need not know about it.</summary>
public sealed class ShotMarks : BaseBuffObject
{
    private readonly Sprite sprite;

    public ShotMarks(string sprite)
    {
        this.sprite = Sprites.Get(sprite);
        DrawLayer = DrawLayers.Shots;
        Order = -1;
    }

    /// <summary>The bullets that carry this mark, and when they were fired.</summary>
    internal List<(Ref<BulletBase> Bullet, double Fired)> Shots { get; } = [];

    /// <summary>How far in front of the bullet the mark lies.</summary>
    public float Ahead { get; init; }

    public float Size { get; init; } = 1;

    public float SizePerLevel { get; init; }

    /// <summary>The length of a tail of shrinking copies; 0 draws the mark once.</summary>
    public float Tail { get; init; }

    /// <summary>Sets this tail's sway apart from those of other cards on the same bullet.</summary>
    public float Phase { get; init; }

    /// <summary>Degrees by which the picture is turned against the flight.</summary>
    public float Angle { get; init; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Shots.Clear();
        ShotMarkTurns.Of(Buff.Caster).Add(this);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ShotMarkTurns.Of(Buff.Caster).Remove(this);
    }

    /// <summary>Marks a bullet that is being fired.</summary>
    internal void Mark(BulletBase bullet) => Shots.Add((bullet.Ref(), GameTime.Now));

    protected override void OnFixedUpdate(float step) => Shots.RemoveAll(static shot => shot.Bullet.Value == null);

    protected override void DrawLook(Batch batch)
    {
        float size = Size + SizePerLevel * Buff.BuffData.Level;

        foreach ((Ref<BulletBase> shot, double fired) in Shots)
        {
            if (shot.Value is not { IsEnabled: true } bullet)
                continue;

            if (Tail > 0)
                DrawTail(batch, bullet, (float)(GameTime.Now - fired), size);
            else
                batch.Sprite(sprite, Placed(new Vector2(Ahead, 0), size, Angle) * bullet.Object.DrawMatrix, Tint);
        }
    }

    private void DrawTail(Batch batch, BulletBase bullet, float age, float size)
    {
        const int copies = 3;

        // A new bullet's tail must not reach back over the shooter.
        float length = MathF.Min(Tail, age * bullet.Velocity);

        for (int i = 0; i < copies; i++)
        {
            float along = (i + (age * 12 + Phase) % 1) / copies;
            Vector2 place = new(Ahead - along * length, MathF.Sin(age * 18 + along * 4 + Phase * MathF.Tau) * (0.06f + 0.16f * along));
            batch.Sprite(sprite, Placed(place, size * (1 - along * 0.8f), Angle) * bullet.Object.DrawMatrix, Tint);
        }
    }
}
