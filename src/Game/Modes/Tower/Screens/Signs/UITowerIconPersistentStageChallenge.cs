namespace Game.Modes;

/// <summary>A blazing mask with the factor of the enemies' strength.</summary>
public sealed class UITowerIconPersistentStageChallenge : UITowerBaseIconChallenge
{
    private int factor;

    public UITowerIconPersistentStageChallenge() : base("tower-signs/persistent") => AddNumber(() => $"x{factor}");

    public override void SetData(ChallengeData data) => factor = data.ShownNumber;
}
