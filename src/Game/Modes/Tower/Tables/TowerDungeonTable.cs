using Game.Battle;
using Game.Data;

namespace Game.Modes;

/// <summary>The floors of the tower: the stages of dungeon 0, each with the challenge in the same position of the stage table.</summary>
public sealed class TowerDungeonTable : DungeonTable
{
    private ChallengeData[] challenge = [];
    private TowerChallengeTable rows = new();
    private BossIntroTable introductions = new();

    public DungeonEntity Floors => Get(0) ?? new DungeonEntity(0);

    /// <summary>The challenge as the table has it; <see cref="TowerService.ChallengeOf"/> gives the one that is played.</summary>
    public ChallengeData GetChallenge(int floor) => challenge[floor];

    /// <summary>Why a floor's challenge cannot be played; null if it can.</summary>
    public string? FindProblem(int floor, Func<string, bool> hasSprite)
    {
        string stage = Floors.GetStage(floor).Stage;
        if (rows.Get(floor) is not { } row || row.Stage != stage)
            return $"it plays {stage}, which is not row {floor + 1} of TowerStage";

        ChallengeData data = challenge[floor];
        return data.Challenge switch
        {
            _ when !data.IsKnownKind => $"\"{row.Challenge}\" is no rule",
            EChallenge.Time when data.Number(0) is not > 0 => $"\"{row.Challenge}\" lacks its seconds",
            EChallenge.Persistent when data.Number(0) is not >= 0 || data.Number(1) is not >= 0 => $"\"{row.Challenge}\" lacks one of its two numbers",
            EChallenge.Boss when !introductions.Has(data.BossId) => $"its boss \"{data.BossId}\" has no introduction",
            EChallenge.Boss when !hasSprite(data.Portrait) => $"its portrait \"{data.Portrait}\" does not exist",
            _ => null,
        };
    }

    protected internal override void Link(TableReader reader)
    {
        (rows, introductions) = (reader.Tables.Get<TowerChallengeTable>(), reader.Tables.BossIntro);
        challenge = [.. Floors.Stages.Select((_, floor) => new ChallengeData(rows.Get(floor)?.Challenge ?? "", floor))];
    }

    protected internal override void Check(TableCheck check)
    {
        for (int floor = 0; floor < challenge.Length; floor++)
        {
            if (FindProblem(floor, sprite => check.Exists(ContentKind.Sprite, sprite)) is { } problem)
                check.Report(this, $"floor {floor + 1}: {problem}");
        }
    }
}
