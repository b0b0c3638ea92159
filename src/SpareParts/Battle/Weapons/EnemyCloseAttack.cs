using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>The melee weapon of enemies: it sweeps a circle ahead at once, and the attack is over before the trigger returns.</summary>
public sealed class EnemyCloseAttack : WeaponBase, IDamageDealer
{
    private const int MostContacts = 10;

    private readonly List<Hit> hits = [];

    /// <summary>The effect that is shown when the sweep touches anything; empty for none.</summary>
    public string SlashRef { get; init; } = "";

    public IReadOnlyList<string> SlashSFXs { get; init; } = [];

    public SceneObject GetTransform() => Character.WeaponHandler?.GetAttackPoint(this) ?? Character.GetMidTransform();

    public Vector2 GetDamagePosition() => GetTransform().Position;

    public override bool Trigger(SceneObject triggerPos, SceneObject? target, Vector2 facing, ITarget? trackingTarget, Action? onEnded)
    {
        if (!CanTrigger())
            return false;

        CountTrigger();
        Attack(triggerPos.Position, facing);
        onEnded?.Invoke();
        return true;
    }

    private void Attack(Vector2 from, Vector2 facing)
    {
        if (SlashSFXs.Count > 0)
            SoundController.Instance?.PlayOneShot(Sounds.Find(Dice.Pick(SlashSFXs)), 1);
        if (Physics.CircleCastAll(from, Range, facing.Unit() * Range, hits, Mask) > 0 && SlashRef != "")
            GameObjectSpawner.Get<EffectAbstract>(SlashRef).Active(from);

        // Copied, because a hit can make another holder of this definition strike, and the copies share the list.
        foreach (Hit hit in hits.Take(MostContacts).ToArray())
        {
            if (hit.Collider.Object.FindAbove<ITarget>() is { IsDead: false } struck && struck != Character)
                struck.GetHit(new DamageSource(Character, struck as ActorBase, GetDamage(), this) { Kind = EDamageSource.Weapon }, this);
        }
    }
}
