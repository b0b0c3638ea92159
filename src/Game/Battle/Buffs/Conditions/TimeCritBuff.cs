using Game.Data;

namespace Game.Battle;

/// <summary>After each cooldown, all hits of the owner are critical for a while.</summary>
public sealed class TimeCritBuff : AbstractBuff
{
    private readonly ValueConfigSearch coolDown = new("Buff_TimeCrit_CoolDown", 7);
    private readonly ValueConfigSearch duration = new("Buff_TimeCrit_Duration", 4);
    private double since;
    private bool isBuffed;

    public override float Intensity => isBuffed ? 1 : 0;

    protected override void OnEnabled()
    {
        SetBuffed(false);
        Listen(EventKey.GameStart, (_, _) => SetBuffed(false));
        Listen(EventKey.BeforeHit, (attacker, _, hit) => hit.IsCrit |= isBuffed && IsOwner(attacker));
    }

    protected override void OnTick(float dt)
    {
        if (Clock.Now - since >= (isBuffed ? duration : coolDown).FloatValue)
            SetBuffed(!isBuffed);
    }

    private void SetBuffed(bool buffed) => (isBuffed, since) = (buffed, Clock.Now);
}
