using Game.Data;

namespace Game.Battle;

/// <summary>A character that is part of the room: it can attack, but takes no damage and never dies.</summary>
public abstract class InvulnerableCharacter : Character
{
    public override ECharacterType GetCharacterType() => ECharacterType.Object;

    public override bool GetHit(DamageSource damageSource, IDamageDealer? dealer) => false;

    public override void Dead()
    {
    }

    public override void OnVisible(bool isVisible)
    {
    }

    protected override void SetUp()
    {
        base.SetUp();
        Tagger.AddTag(ETag.Object);
    }
}
