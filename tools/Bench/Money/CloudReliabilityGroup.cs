/*
 * Demands that each kill of an uploading game leaves a whole cloud copy and that both games wrote
 * one. The children are this same program, started again with the uploader's mark, and RunChild
 * sends them into KilledUploader.Play.
 */
namespace Bench.Money;

/// <summary>Kills two games at random while both upload into one cloud folder.</summary>
internal sealed class CloudReliabilityGroup : BenchGroup
{
    private const int Kills = 60;

    public override string Name => "cloud-reliability";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        using ScratchFolder folder = new();
        (int whole, int writers) = KilledUploader.Survive(folder, Kills);
        report.AtLeast("whole cloud copies after 60 kills of two uploading games", whole, Kills, "");
        report.AtLeast("games whose copy was found", writers, 2, "");
    }

    public override bool RunChild(string[] arguments)
    {
        // Other arguments are left to the remaining groups.
        if (arguments is not [KilledUploader.Mark, var folder, var cloud, var number])
            return false;

        KilledUploader.Play(folder, cloud, int.Parse(number));
        return true;
    }
}
