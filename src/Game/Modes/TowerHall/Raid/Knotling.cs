using Game.Battle;

namespace Game.Modes;

/// <summary>The last defender: a small Elderknot that leaps and strums. It counts as a boss for damage and placing, and is shown like any enemy.</summary>
internal static class Knotling
{
    public const string Id = "Knotling";

    public static SceneObject Create() => (Elderknot.Describe(BossSkill.Leap(0, Elderknot.Body.Width, "Boss/Leap"), Elderknot.Strum()) with
    {
        Actor = new EnemyNormal { SoundData = EnemySounds.Ordinary, HasOrdinaryBar = true },
        SightRange = EnemyTemplate.UsualSightRange,
        Coins = new(4, 6),
    }).Build();
}
