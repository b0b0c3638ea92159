using System.Numerics;
using Game.Data;

namespace Game.Meta;

/// <summary>The portraits of all heroes in table order.</summary>
public sealed class UIInventoryHeroesView : Grid
{
    public UIInventoryHeroesView(int columns, float portraitSize)
    {
        Columns = columns;
        Cell = new Vector2(portraitSize);
        Spacing = new Vector2(20);
        foreach (HeroEntity hero in DataManager.Base.Hero.Rows)
            Add(new UIInventoryHeroItem(hero, this, portraitSize));
    }

    /// <summary>The hero whose portrait is marked; the player's hero unless set.</summary>
    public Func<EHero> Picked { get; init; } = static () => DataManager.Save.User.Hero;

    public Action<EHero>? HeroClicked { get; init; }
}
