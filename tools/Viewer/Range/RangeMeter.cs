using Engine;
using Game.Battle;
using Game.Core;

namespace Viewer;

/// <summary>The damage that the hero deals in a second, over the last few seconds in which he hit something.</summary>
public sealed class RangeMeter : Component
{
    private const float Seconds = 4;

    private readonly Queue<(double Time, float Damage)> hits = [];
    private float sum;

    public int DamagePerSecond => (int)MathF.Round(sum / Seconds);

    protected override void OnEnabled() => Listen(EventKey.GetHit, (hit, _) =>
    {
        if (hit.Attacker is not PlayerController)
            return;

        hits.Enqueue((Clock.Now, hit.Value));
        sum += hit.Value;
    });

    protected override void OnFixedUpdate(float step)
    {
        while (hits.TryPeek(out (double Time, float Damage) hit) && Clock.Now - hit.Time > Seconds)
        {
            hits.Dequeue();
            sum = hits.Count == 0 ? 0 : sum - hit.Damage;
        }
    }
}
