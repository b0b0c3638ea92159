using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Shows the damage of hits. Hits on the same actor in quick succession are summed in one number.</summary>
public sealed class DamageNumberHandler : Component
{
    /// <summary>Longer than the interval of the fastest guns, whose separate numbers would hide the target.</summary>
    private const float DamageTextCoolDown = 0.125f;

    /// <summary>Damage taken by the player has another colour than damage dealt.</summary>
    private static readonly Color Lost = Color.Hex("FF8A8A");

    /// <summary>Numbers start above the head, because an enemy's face shows its warnings.</summary>
    private static readonly Vector2 AboveBar = new(0, 0.3f);

    private static readonly string[] Prefabs = [.. Enum.GetNames<EDamage>().Select(kind => $"Number_{kind}")];

    private readonly Dictionary<ActorBase, DamageInfo> dict = [];

    protected override void OnEnabled()
    {
        Listen(EventKey.GetHit, Show);
        ActorBase.OnDie += Forget;
        Undo(() => ActorBase.OnDie -= Forget);
    }

    private void Show(DamageSource hit, IDamageDealer? dealer)
    {
        if (hit.Defender is not { } defender)
            return;

        DamageInfo before = dict.GetValueOrDefault(defender);
        bool goesOn = Clock.Now - before.LastHitTime < DamageTextCoolDown;
        float damage = goesOn ? before.Damage + hit.Value : hit.Value;

        // A hit of another damage type gets a new number.
        FloatingNumber? number = goesOn && before.Kind == hit.DamageType ? before.Number.Value : null;
        if (number != null)
            number.Count((int)damage);
        else
            number = ShowDamage(hit, defender, (int)damage);

        dict[defender] = new DamageInfo(damage, Clock.Now, hit.DamageType, number.Ref());
    }

    private static FloatingNumber ShowDamage(DamageSource hit, ActorBase defender, int damage)
    {
        Vector2 middle = defender.GetMidPos();
        int direction = hit.Attacker is { } attacker && attacker.GetMidPos().X > middle.X ? -1 : 1;
        FloatingNumber number = GameObjectSpawner.Get<FloatingNumber>(Prefabs[(int)hit.DamageType]);
        number.Drift = new Vector2(1, 1.5f) * direction;
        number.Active((defender.HealthBarPlace?.Position ?? middle) + AboveBar, damage);
        if (defender is PlayerController && hit.DamageType == EDamage.Normal)
            number.SetColor(Lost);
        return number;
    }

    private void Forget(ActorBase dead, ActorBase? attacker) => dict.Remove(dead);

    private readonly record struct DamageInfo(float Damage, double LastHitTime, EDamage Kind, Ref<FloatingNumber> Number);
}
