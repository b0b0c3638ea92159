using Game.Data;

namespace Game.Battle;

/// <summary>
/// Collects the contacts of a step and processes them at its end, after bounces and ricochets have been resolved. Each
/// belongs to one flight, so a bullet that was reused meanwhile is skipped.
/// </summary>
internal sealed class DeferredImpacts
{
    private readonly List<(ImpactHandler Handler, ITarget? Target, Stat Flight)> waiting = [];

    public DeferredImpacts(Host host) => host.Add(FramePhase.Move, "Impacts", _ => Land());

    public void Add(ImpactHandler handler, ITarget? target) => waiting.Add((handler, target, handler.Base.DmgStat));

    private void Land()
    {
        for (int i = 0; i < waiting.Count; i++)
        {
            (ImpactHandler handler, ITarget? target, Stat flight) = waiting[i];
            if (handler.Base.DmgStat != flight)
                continue;

            try
            {
                handler.Impact(target);
            }
            catch (Exception error)
            {
                Logger.LogError($"impact of {handler.Object.Name}", error);
            }
        }

        waiting.Clear();
    }
}
