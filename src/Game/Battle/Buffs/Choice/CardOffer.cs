using Game.Data;

namespace Game.Battle;

/// <summary>The rows of cards that the choices of a battle show.</summary>
public static class CardOffer
{
    private static readonly EBuff[] FirstCards = [EBuff.DoubleShoot, EBuff.DoubleBarrel];

    /// <summary>The hero who fights, who need not be the one chosen at home.</summary>
    public static CardUser Fighter => GameController.Instance is { } battle && battle.GetMainActor() is PlayerController { Outfit: { } outfit } hero
        ? CardUser.Of(hero.Hero, outfit.Worn, hero.Stats, battle.GetSession()?.Mode ?? GameMode.Normal, IsHealed(hero))
        : DataManager.Save.User.HeroCurrent;

    /// <summary>The next row of a kind. It is drawn once and stays until <see cref="Take"/>, also in a resumed run.</summary>
    /// <param name="isReroll">The player has paid for other cards.</param>
    public static List<BuffEntity> Next(int amount, EPickBuffType type, bool isReroll = false)
    {
        if (GameController.Instance?.GetSession() is not { } run)
            return Draw(amount, type);

        BuffTable table = DataManager.Base.Buff;
        CardRow? row = OpenRow(run, type);
        if (!isReroll && row?.Cards.Count == amount && row.Cards.TrueForAll(table.Has))
            return [.. row.Cards.Select(table.Require)];

        List<BuffEntity> cards = Draw(amount, type);
        if (row == null)
            run.CardRows.Add(row = new CardRow { Type = type });
        row.Cards = [.. cards.Select(static card => card.Type)];
        run.Save();
        return cards;
    }

    /// <summary>The player has taken a card of the row, so the next choice of this kind has another one.</summary>
    public static void Take(EPickBuffType type)
    {
        if (GameController.Instance?.GetSession() is { } run)
            OpenRow(run, type)?.IsTaken = true;
    }

    private static CardRow? OpenRow(DungeonSessionSave run, EPickBuffType type) => run.CardRows.Find(row => row.Type == type && !row.IsTaken);

    /// <summary>The player's very first row begins with the two cards that change the shots most visibly.</summary>
    private static List<BuffEntity> Draw(int amount, EPickBuffType type)
    {
        BuffTable table = DataManager.Base.Buff;
        CardUser hero = Fighter;
        if (type == EPickBuffType.Offer)
            return table.GetBuffByType(amount, type, hero);

        List<BuffEntity> cards = table.GetBuffs(amount, type, hero);
        Dice.Shuffle(cards);

        if (DataManager.Save.General.IsPickFirstBuff)
            return cards;

        DataManager.Save.General.SetFirstPickBuff();
        IEnumerable<EBuff> first = FirstCards.Where(card => !DataManager.Base.HeroExceptionBuff.Excludes(hero, card));
        return [.. first.Select(table.Require).Union(cards).Take(amount)];
    }

    private static bool IsHealed(ActorBase hero) =>
        hero.BuffHandler.HasBuff(EBuff.BandAid) || hero.PassiveEngine.Passives.Any(static passive => passive is SamuraiBootPassive { ItemEquipment.EquipmentRarity: >= ERarity.Epic });
}
