using Game.Data;

namespace Game.Battle;

/// <summary>A puddle that poisons the actors of another type than its caster's. Its lifetime component ends it.</summary>
public sealed class PoisonObject : CharacterObjectBase, IPoison
{
    private object? source;
    private bool isStart;

    public Stat Dmg { get; set; } = new();

    public Stat IntervalTime { get; set; } = new();

    public Stat Duration { get; set; } = new();

    /// <summary>An actor carries one poison for each caster and source. Without a source the puddle is its own.</summary>
    public void SetSource(object source) => this.source = source;

    public void SetInterval(Stat interval) => IntervalTime = interval;

    public void SetDamage(Stat damage) => Dmg = damage;

    public void SetDuration(Stat duration) => Duration = duration;

    public override void Play()
    {
        base.Play();
        isStart = true;
    }

    protected override void OnEnabled() => Get<InvokeHitByTrigger>().OnTrigger += OnTriggerHit;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        isStart = false;
        Get<InvokeHitByTrigger>().OnTrigger -= OnTriggerHit;
    }

    private void OnTriggerHit(Collider? collider, ITarget? target)
    {
        if (!isStart || target is not ActorBase actor || Caster is not { } caster || actor.GetCharacterType() == caster.GetCharacterType()
            || actor.StatusEngine.AddStatus(caster, EStatus.Poison, source ?? this) is not { } poison)
            return;

        poison.SetCooldown(IntervalTime.Value);
        poison.SetDuration(Duration.Value);
        poison.SetDmgMul(Dmg.Value);
    }
}
