/*
 * Shows a floor's time limit; the label reads the field through a lambda, so SetData only stores
 * the number.
 */
namespace Game.Modes;

/// <summary>An hourglass with the floor's seconds.</summary>
public sealed class UITowerIconTimeStageChallenge : UITowerBaseIconChallenge
{
    private int seconds;

    public UITowerIconTimeStageChallenge() : base("tower-signs/time") => AddNumber(() => $"{seconds}");

    public override void SetData(ChallengeData data) => seconds = data.ShownNumber;
}
