namespace Game.Modes;

/// <summary>A cracked heart with a 1.</summary>
public sealed class UITowerIconOneHealthStageChallenge : UITowerBaseIconChallenge
{
    public UITowerIconOneHealthStageChallenge() : base("tower-signs/onehealth") => AddNumber(static () => "1");
}
