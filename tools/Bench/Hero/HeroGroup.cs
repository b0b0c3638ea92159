/*
 * Runs the crowd and then the bullet measurements, each in its own host.
 */
namespace Bench.Hero;

internal sealed class HeroGroup : BenchGroup
{
    public override string Name => "hero";

    public override void Run(Report report)
    {
        CrowdTimings.Run(report);
        BulletTimings.Run(report);
    }
}
