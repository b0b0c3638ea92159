using Game.Data;

namespace Game.Battle;

/// <summary>Each shot fires its volley several times.</summary>
public sealed class DoubleShotBuff : PatternBuff
{
    /// <summary>Seconds after each volley.</summary>
    public float LoopSpacing { get; init; } = 0.05f;

    public override IReadOnlyList<StatKey> RequiredValues => [.. base.RequiredValues, StatKey.FireRate];

    public override void Play()
    {
        base.Play();
        AddToOwner(StatKey.FireRate);
    }

    protected override void Change(Spread_ShootPattern pattern) => (pattern.Loop, pattern.LoopSpacing) = (Count, LoopSpacing);
}
