using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The bubble around the owner of a <see cref="BubbleShieldBuff"/>. It lasts until its time is up or the owner is hidden.</summary>
public sealed class BubbleShieldObject : BaseBuffObject
{
    private const float GrowSeconds = 0.25f;
    private const float WarningSeconds = 0.5f;
    private const float WobbleSeconds = 0.5f;

    private readonly Sprite bubble = Sprites.Get("card-effects/bubble");
    private double raisedAt;
    private double endsAt;
    private double lastHit = double.NegativeInfinity;

    public BubbleShieldObject() => (DrawLayer, Order) = (DrawLayers.Hero, 3);

    public bool IsUp { get; private set; }

    /// <summary>Shows the bubble for a number of seconds.</summary>
    public void SetDuration(float duration)
    {
        (IsUp, raisedAt, endsAt) = (true, Clock.Now, Clock.Now + duration);
        Sounds.Play("Card/Bubble");
    }

    /// <summary>Flashes the bubble when it has stopped a hit.</summary>
    public void Wobble()
    {
        lastHit = Clock.Now;
        Sounds.Play("Card/BubbleHit");
    }

    protected override void OnFixedUpdate(float step)
    {
        if (!IsUp || Clock.Now < endsAt)
            return;

        IsUp = false;
        GameObjectSpawner.Get<EffectAbstract>(CardEffects.BubbleBurst).Active(Buff.Caster.GetMidPos());
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        IsUp = false;
    }

    protected override void DrawLook(Batch batch)
    {
        if (!IsUp)
            return;

        float grown = Ease.OutBack.At((float)Math.Min((Clock.Now - raisedAt) / GrowSeconds, 1));
        float struck = (float)Math.Max(1 - (Clock.Now - lastHit) / WobbleSeconds, 0);
        float warning = (float)Math.Max(1 - (endsAt - Clock.Now) / WarningSeconds, 0);
        float wobble = 0.04f * MathF.Sin(Seconds * 7) + (0.16f * struck + 0.07f * warning) * MathF.Sin(Seconds * 34);
        Vector2 scale = new Vector2(1 + wobble, 1 - wobble) * grown * Buff.Caster.Object.LocalScale.Y;

        batch.Sprite(bubble, Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(Middle), Color.White, struck * 0.6f);
    }
}
