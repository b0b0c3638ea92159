using Game.Data;

namespace Game.Modes;

/// <summary>The challenge column of the tower's stages, by the position of the row.</summary>
public sealed class TowerChallengeTable : DataTable<int, TowerChallengeRow>
{
    public override IReadOnlyList<string> Files => ["TowerStage"];

    protected internal override void Check(TableCheck check)
    {
        foreach (TowerChallengeRow floor in Rows)
            check.Require(floor, new ChallengeData(floor.Challenge).IsKnownKind, $"there is no challenge {floor.Challenge}");
    }

    protected override int KeyOf(TowerChallengeRow entry) => Size;
}

/// <param name="Challenge">The text of a <see cref="ChallengeData"/>.</param>
public sealed record TowerChallengeRow(string Stage, string Challenge);
