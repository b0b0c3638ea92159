namespace Bench.Sound;

internal sealed class SoundGroup : BenchGroup
{
    public override string Name => "sound";

    public override void Run(Report report) => SoundTimings.Run(report);
}
