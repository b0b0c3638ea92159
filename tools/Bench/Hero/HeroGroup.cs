namespace Bench.Hero;

internal sealed class HeroGroup : BenchGroup
{
    public override string Name => "hero";

    public override void Run(Report report)
    {
        CrowdFigures.Run(report);
        BulletFigures.Run(report);
    }
}
