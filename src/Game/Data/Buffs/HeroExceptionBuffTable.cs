namespace Game.Data;

public sealed class HeroExceptionBuffTable : DataTable<EBuff, HeroExceptionBuffEntity>
{
    public bool Excludes(CardUser hero, EBuff card) => Get(card)?.Excludes(hero) == true;
}
