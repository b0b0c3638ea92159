using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Shows what a hit took. While hits on the same actor follow each other closely, one number counts them up.</summary>
public sealed class DamageNumberHandler : Component
{
    /// <summary>Long enough for the quickest guns: their single numbers would hide whom they hit.</summary>
    private const float DamageTextCoolDown = 0.125f;

    /// <summary>What the player loses does not look like what he deals.</summary>
    private static readonly Color Lost = Color.Hex("FF8A8A");

    /// <summary>Numbers start above the head: an enemy's face is its warning and must stay visible.</summary>
    private static readonly Vector2 AboveBar = new(0, 0.3f);

    private static readonly string[] Numbers = [.. Enum.GetNames<EDamage>().Select(kind => $"Number_{kind}")];

    private readonly Dictionary<ActorBase, DamageInfo> sums = [];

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

        DamageInfo before = sums.GetValueOrDefault(defender);
        bool goesOn = Clock.Now - before.LastHit < DamageTextCoolDown;
        float damage = goesOn ? before.Damage + hit.Value : hit.Value;

        // A critical hit keeps the number that it has earned.
        FloatingNumber? number = goesOn && before.Kind == hit.DamageType ? before.Number.Value : null;
        if (number != null)
            number.Count((int)damage);
        else
            number = ShowNew(hit, defender, (int)damage);

        sums[defender] = new DamageInfo(damage, Clock.Now, hit.DamageType, number.Ref());
    }

    private static FloatingNumber ShowNew(DamageSource hit, ActorBase defender, int damage)
    {
        Vector2 middle = defender.GetMidPos();
        int direction = hit.Attacker is { } attacker && attacker.GetMidPos().X > middle.X ? -1 : 1;
        FloatingNumber number = GameObjectSpawner.Get<FloatingNumber>(Numbers[(int)hit.DamageType]);
        number.Drift = new Vector2(1, 1.5f) * direction;
        number.Active((defender.HealthBarPlace?.Position ?? middle) + AboveBar, damage);
        if (defender is PlayerController && hit.DamageType == EDamage.Normal)
            number.SetColor(Lost);
        return number;
    }

    private void Forget(ActorBase dead, ActorBase? attacker) => sums.Remove(dead);

    private readonly record struct DamageInfo(float Damage, double LastHit, EDamage Kind, Ref<FloatingNumber> Number);
}
