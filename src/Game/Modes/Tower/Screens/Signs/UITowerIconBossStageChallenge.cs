using System.Numerics;

namespace Game.Modes;

/// <summary>The face of the floor's boss in a horned frame.</summary>
public sealed class UITowerIconBossStageChallenge : UITowerBaseIconChallenge
{
    private readonly Image iconBoss = new() { Size = new Vector2(192) };

    public UITowerIconBossStageChallenge() : base("tower-signs/boss") => Add(iconBoss, index: 0);

    public override void SetData(ChallengeData data) => iconBoss.Show(Sprites.Get(data.Portrait));
}
