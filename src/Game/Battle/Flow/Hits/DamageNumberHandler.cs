using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Shows what a hit took. Hits on the same actor that follow each other closely add up.</summary>
public sealed class DamageNumberHandler : Component
{
    private const float DAMAGE_TEXT_COOL_DOWN = 0.1f;

    private static readonly string[] Numbers = [.. Enum.GetNames<EDamage>().Select(kind => $"Number_{kind}")];

    private readonly Dictionary<ActorBase, (float Damage, double LastHit)> sums = [];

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

        (float damage, double lastHit) = sums.GetValueOrDefault(defender);
        damage = Clock.Now - lastHit < DAMAGE_TEXT_COOL_DOWN ? damage + hit.Value : hit.Value;
        sums[defender] = (damage, Clock.Now);

        Vector2 middle = defender.GetMidPos();
        int direction = hit.Attacker is { } attacker && attacker.GetMidPos().X > middle.X ? -1 : 1;
        FloatingNumber number = GameObjectSpawner.Get<FloatingNumber>(Numbers[(int)hit.DamageType]);
        number.Drift = new Vector2(1, 1.5f) * direction;
        number.Active(dealer?.GetDamagePosition() ?? middle, (int)damage);
    }

    private void Forget(ActorBase dead, ActorBase? attacker) => sums.Remove(dead);
}
