namespace Game.Battle;

/// <summary>Heals the wearer at the start of an angel room.</summary>
public sealed class SamuraiHelmetPassive : SetPiecePassive
{
    private readonly TierValue healHp = new("[SamuraiHelmet]Epic_HealHp", "[SamuraiHelmet]Legendary_HealHp");
    private bool isInAngelRoom;

    protected override void OnCreated() => Listen(EventKey.EnterRoom, room => isInAngelRoom = room == ERoomType.Angel);

    /// <summary>The run is saved between entering and the start, so a run resumed in this room heals only once.</summary>
    protected override void OnEnabled() => Listen(EventKey.StageStart, () =>
    {
        if (isInAngelRoom)
            HealByShare(healHp.At(Rarity));
    });
}
