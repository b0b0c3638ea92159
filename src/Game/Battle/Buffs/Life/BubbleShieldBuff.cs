using Game.Data;

namespace Game.Battle;

/// <summary>After each cooldown, a bubble stops all damage for the level's time.</summary>
public sealed class BubbleShieldBuff : AbstractBuff
{
    private const float FirstShieldAfter = 1;

    private readonly ValueConfigSearch bubbleShieldCooldown = new("Buff_BubbleShield_Cooldown");
    private float timeCtr;

    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.Time];

    private BubbleShieldObject Shield => field ??= Get<BubbleShieldObject>();

    public override void Play() => timeCtr = bubbleShieldCooldown.FloatValue - FirstShieldAfter;

    protected override void OnEnabled() => Listen(EventKey.BeforeHit, (_, defender, hit) =>
    {
        if (!Shield.IsUp || !IsOwner(defender))
            return;

        hit.Value = 0;
        Shield.Wobble();
    });

    protected override void OnTick(float dt)
    {
        if (Shield.IsUp || (timeCtr += dt) < bubbleShieldCooldown.FloatValue)
            return;

        timeCtr = 0;
        Shield.SetDuration(GetValue(StatKey.Time));
    }
}
