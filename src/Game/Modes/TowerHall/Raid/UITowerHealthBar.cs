using System.Numerics;
using Game.Battle;

namespace Game.Modes;

/// <summary>The large bar of a raided building.</summary>
public sealed class UITowerHealthBar : EnemyHealthBar
{
    private const float Scale = 3;

    protected override Vector2 Size => base.Size * new Vector2(Scale, Scale / 1.5f);

    protected override bool IsShownWhenFull => true;
}
