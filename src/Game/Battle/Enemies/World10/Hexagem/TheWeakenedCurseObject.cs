using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Takes a share of the hero's health when it is played, and gives it back when it stops. <see cref="CursedHealth"/> keeps
/// track of all curses.
/// </summary>
public sealed class TheWeakenedCurseObject : CharacterObjectBase
{
    private Ref<CursedHealth> victim;

    /// <summary>The health that this curse has taken.</summary>
    private float decreaseHp;

    /// <summary>The share of the hero's present health.</summary>
    public ValueConfigSearch HpDecrease { get; init; } = new("[{0}]Curse_HpDecrease");

    public ValueConfigSearch Duration { get; init; } = new("[{0}]Curse_Duration");

    /// <summary>Shown on the hero when the curse strikes; empty for none.</summary>
    public string VFXCurse { get; init; } = "";

    public override void Play()
    {
        GiveBack();
        base.Play();
        if (Caster is not { } caster)
            return;

        Get<AutoDestroyObject>().SetDuration(Duration.For(caster));
        if (GameController.Instance?.GetMainActor() is not { IsDead: false } hero)
            return;

        CursedHealth health = CursedHealth.Of(hero);
        decreaseHp = health.Take(HpDecrease.For(caster), this, caster);
        victim = health.Ref();
        if (VFXCurse != "")
            GameObjectSpawner.Get<EffectAbstract>(VFXCurse).Active(hero.GetMidPos()).SetParent(hero.GetMidTransform());
    }

    public override void Stop()
    {
        base.Stop();
        GiveBack();
    }

    private void GiveBack()
    {
        victim.Value?.GiveBack(decreaseHp, this);
        victim = default;
    }
}
