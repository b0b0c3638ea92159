using Game.Core;

namespace Game.Data;

/// <summary>
/// Draws the cards of a choice. A choice is always full: <see cref="EBuff.AttackMiniUp"/> takes the places that are left.
/// </summary>
public static class BuffChoice
{
    /// <summary>The choice after a stage. An angel offers a healing card first, then any cards.</summary>
    public static List<BuffEntity> GetBuffs(this BuffTable table, int amount, EPickBuffType type, CardUser hero)
    {
        IEnumerable<BuffEntity> pool = Offered(table).Where(card => card.Point != 0);
        if (type == EPickBuffType.Normal)
            return Draw(table, pool.Where(card => card.IsType(type)), amount, hero, IsFull);

        List<BuffEntity> others = Draw(table, pool.Where(card => card.Type != EBuff.Heal), amount - 1, hero, IsFull);
        return [table.Require(EBuff.Heal), .. others];
    }

    /// <summary>The offer during a battle.</summary>
    public static List<BuffEntity> GetBuffByType(this BuffTable table, int amount, EPickBuffType type, CardUser hero) =>
        Draw(table, Offered(table).Where(card => card.IsType(type)), amount, hero, IsFull);

    /// <summary>The choice in the tower, where the wish list replaces the cards of the run.</summary>
    public static List<BuffEntity> GetBuffsTowerMode(
        this BuffTable table, int amount, EPickBuffType type, CardUser hero, IReadOnlyCollection<EBuff> wishes)
    {
        IEnumerable<BuffEntity> pool = table.Rows.Where(card =>
            card.IsType(type) && IsUnlocked(card) && card.BuffConditions.All(wishes.Contains) && card.Icon != "" && card.Point != 0);
        return Draw(table, pool, amount, hero, card => wishes.Count(wish => wish == card.Type) >= card.LevelMaxCard);
    }

    private static DungeonBuffData? Held => DataManager.Features.RunningCards?.Invoke();

    private static IEnumerable<BuffEntity> Offered(BuffTable table) => table.Rows.Where(card =>
        !card.IsType(EPickBuffType.None)
        && IsUnlocked(card)
        && (card.BuffConditions.Count == 0 || Held?.HasBuff(card.BuffConditions) == true));

    private static bool IsUnlocked(BuffEntity card) =>
        card.DungeonUnlock == -1 || card.DungeonUnlock <= DataManager.Save.Dungeon.CurrentDungeon;

    private static bool IsFull(BuffEntity card) => Held?.IsMaxLevel(card) == true;

    private static List<BuffEntity> Draw(
        BuffTable table, IEnumerable<BuffEntity> cards, int amount, CardUser hero, Predicate<BuffEntity> isFull)
    {
        HeroExceptionBuffTable exceptions = DataManager.Base.HeroExceptionBuff;
        List<BuffEntity> pool = [.. cards.Where(card => !isFull(card) && !exceptions.Excludes(hero, card.Type))];
        List<BuffEntity> drawn = [];
        while (drawn.Count < amount && pool.Count > 0)
        {
            int index = Dice.RandomWeighted(pool);
            drawn.Add(pool[index]);
            pool.RemoveAt(index);
        }

        while (drawn.Count < amount)
            drawn.Add(table.Require(EBuff.AttackMiniUp));
        return drawn;
    }
}
