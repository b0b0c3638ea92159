namespace Game.Battle;

/// <summary>Heals the wearer in an angel's room.</summary>
public sealed class SamuraiHelmetPassive : SetPiecePassive
{
    private readonly TierValue healHp = new("[SamuraiHelmet]Epic_HealHp", "[SamuraiHelmet]Legendary_HealHp");
    private bool isInAngelRoom;

    protected override void OnCreated() => Listen(EventKey.EnterRoom, room => isInAngelRoom = room == ERoomType.Angel);

    /// <summary>The run is saved between entering and the start, so resuming in this room does not heal twice.</summary>
    protected override void OnEnabled() => Listen(EventKey.StageStart, () =>
    {
        if (isInAngelRoom)
            HealByShare(healHp.At(Rarity));
    });
}
