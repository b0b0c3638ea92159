using Game.Data;

namespace Game.Meta;

/// <summary>The red dot of an upgrade button: it answers for the hero last selected in a hero list.</summary>
public abstract class SelectedHeroNotifyCondition : HeroNotifyCondition
{
    private EHero currentSelectHero;

    public sealed override bool Validate() => Validate(currentSelectHero);

    protected override void OnEnabled()
    {
        currentSelectHero = DataManager.Save.User.Hero;
        Listen(EventKey.SelectHeroInventory, Select);
    }

    private void Select(EHero hero)
    {
        currentSelectHero = hero;
        NotifyMono?.Validate();
    }
}
