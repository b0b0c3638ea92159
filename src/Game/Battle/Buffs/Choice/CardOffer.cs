using Game.Data;

namespace Game.Battle;

/// <summary>Draws the row of cards that a choice shows.</summary>
public static class CardOffer
{
    private static readonly EBuff[] FirstCards = [EBuff.DoubleShoot, EBuff.DoubleBarrel];

    /// <summary>The hero who fights, who need not be the one chosen at home.</summary>
    public static CardUser Fighter => GameController.Instance is { } battle && battle.GetMainActor() is PlayerController { Outfit: { } outfit } hero
        ? CardUser.Of(hero.Hero, outfit.Worn, hero.Stats, battle.GetSession()?.Mode ?? GameMode.Normal, IsHealed(hero))
        : DataManager.Save.User.HeroCurrent;

    /// <summary>The player's very first row begins with the two cards that change the shots most visibly.</summary>
    public static List<BuffEntity> Draw(int amount, EPickBuffType type)
    {
        BuffTable table = DataManager.Base.Buff;
        CardUser hero = Fighter;
        List<BuffEntity> cards = table.GetBuffs(amount, type, hero);
        Dice.Shuffle(cards);

        if (DataManager.Save.General.IsPickFirstBuff)
            return cards;

        for (int i = 0; i < cards.Count; i++)
        {
            if (i < FirstCards.Length)
                cards[i] = table.Require(FirstCards[i]);
            else if (FirstCards.Contains(cards[i].Type))
                cards[i] = table.GetBuffs(1, type, hero)[0];
        }

        DataManager.Save.General.SetFirstPickBuff();
        return cards;
    }

    private static bool IsHealed(ActorBase hero) =>
        hero.BuffHandler.HasBuff(EBuff.BandAid) || hero.PassiveEngine.Passives.Any(static passive => passive is SamuraiBootPassive { ItemEquipment.EquipmentRarity: >= ERarity.Epic });
}
