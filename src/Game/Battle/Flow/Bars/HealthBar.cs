using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The health of one actor, above his head.</summary>
public abstract class HealthBar : Graphic
{
    /// <summary>The share by which the pale rest follows the true health in a second.</summary>
    private const float Follow = 1.4f;

    protected HealthBar(ActorBase actor)
    {
        Actor = actor;
        DrawLayer = DrawLayers.Numbers;
        Order = -1;
    }

    public ActorBase Actor { get; }

    /// <summary>Hides the bar, for instance during a teleport.</summary>
    public bool IsVisibleToPlayer { get; set; } = true;

    public override Bounds Bounds => Bounds.Around(Place, Size);

    protected abstract Vector2 Size { get; }

    protected float Share => Math.Clamp(Actor.HealPercent, 0, 1);

    /// <summary>What was just lost stays to be seen for a moment.</summary>
    protected float Shown { get; private set; } = 1;

    private Vector2 Place => Actor.HealthBarPlace?.DrawPosition ?? Actor.GetTransform().DrawPosition + new Vector2(0, 2.2f);

    public sealed override void Draw(Batch batch)
    {
        if (IsVisibleToPlayer && Actor.Object.IsActiveInScene)
            Draw(batch, Bounds.Around(Place, Size));
    }

    protected abstract void Draw(Batch batch, Bounds area);

    protected override void OnLateUpdate(float delta) => Shown = MathF.Max(Share, Shown - Follow * delta);
}

/// <summary>A red line that appears with the first hit.</summary>
public sealed class EnemyHealthBar(ActorBase actor) : HealthBar(actor)
{
    private const float Rim = 0.031f;
    private static readonly Color Lost = Color.Hex("FFE9E4");

    private readonly Sprite trough = Sprites.Get("ui-kit-4/foe.trough");
    private readonly Sprite fill = Sprites.Get("ui-kit-4/foe.fill");

    protected override Vector2 Size => new(1, 0.146f);

    protected override void Draw(Batch batch, Bounds area)
    {
        if (Share is 1 or 0)
            return;

        batch.NineSlice(trough, Matrix3x2.Identity, area, Color.White);
        Bounds inner = area.GrownBy(-Rim);
        Bounds lost = new(inner.Min, inner.Min + inner.Size * new Vector2(Shown, 1));
        batch.Rectangle(Matrix3x2.Identity, lost, Lost);
        batch.Filled(fill, Matrix3x2.Identity, inner, Share, FillWay.Right, Color.White);
    }
}

/// <summary>Green pieces; the more health he has at most, the more pieces.</summary>
public sealed class PlayerHealthBar(ActorBase actor) : HealthBar(actor)
{
    private const float Gap = 0.03f;
    private const float Rim = 0.035f;
    private static readonly int[] Markers = [1000, 5000, 10000];

    private readonly Sprite trough = Sprites.Get("ui-kit-4/life.trough");
    private readonly Sprite full = Sprites.Get("ui-kit-4/life.segment");
    private readonly Sprite empty = Sprites.Get("ui-kit-4/life.segment.off");

    protected override Vector2 Size => new(1.3f, 0.2f);

    private int Pieces
    {
        get
        {
            float health = Actor.GetStatValue(StatKey.Hp);
            int pieces = 5;
            foreach (int marker in Markers)
                pieces += health >= marker ? 1 : 0;
            return pieces;
        }
    }

    protected override void Draw(Batch batch, Bounds area)
    {
        batch.NineSlice(trough, Matrix3x2.Identity, area, Color.White);
        Bounds inner = area.GrownBy(-Rim);
        int pieces = Pieces;
        float wide = (inner.Size.X - Gap * (pieces - 1)) / pieces;

        for (int i = 0; i < pieces; i++)
        {
            float amount = Math.Clamp(Share * pieces - i, 0, 1);
            Vector2 corner = inner.Min + new Vector2(i * (wide + Gap), 0);
            Bounds piece = new(corner, corner + new Vector2(wide, inner.Size.Y));
            if (amount < 1)
                batch.NineSlice(empty, Matrix3x2.Identity, piece, Color.White);
            if (amount > 0)
                batch.Filled(full, Matrix3x2.Identity, piece, amount, FillWay.Right, Color.White);
        }
    }
}
