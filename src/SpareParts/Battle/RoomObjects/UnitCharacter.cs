namespace Game.Battle;

/// <summary>A plain character without rules of its own, for figures that stand in a scene.</summary>
public sealed class UnitCharacter(ECharacterType type = ECharacterType.Object) : Character
{
    public override ECharacterType GetCharacterType() => type;
}
