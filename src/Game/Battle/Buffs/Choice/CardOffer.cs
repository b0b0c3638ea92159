using Game.Data;

namespace Game.Battle;

/// <summary>Draws the row of cards that a choice shows.</summary>
public static class CardOffer
{
    private static readonly EBuff[] FirstCards = [EBuff.DoubleShoot, EBuff.DoubleBarrel];

    /// <summary>The player's very first row begins with the two cards that change the shots most visibly.</summary>
    public static List<BuffEntity> Draw(int amount, EPickBuffType type)
    {
        BuffTable table = DataManager.Base.Buff;
        EHero hero = DataManager.Save.User.HeroCurrent;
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
}
