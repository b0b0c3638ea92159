/*
 * Shows one hero as a tappable portrait within a list. The table row is fixed at construction,
 * while level, stars and lock are read from the player's save each time. The list decides which
 * portrait is marked and what a tap does.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One hero of a hero list: portrait, element, level, stars and red dot.</summary>
public sealed class UIInventoryHeroItem : UIPortraitButton
{
    private readonly UIInventoryHeroesView list;

    public UIInventoryHeroItem(HeroEntity hero, UIInventoryHeroesView list, float size)
        : base(size, () => ResourcesLoader.GetSprite(AtlasName.Avatar, hero.TypeHero)?.Name)
    {
        this.list = list;
        HeroType = hero.TypeHero;
        Name = $"Hero{HeroType}";
        Add(new Image { Sprite = () => ResourcesLoader.GetSprite(AtlasName.Resources, hero.StoneResource)?.Name, Anchor = Anchor.TopLeft, Size = new Vector2(size * 0.3f), At = new Vector2(-6, 8) });
        Add(new Label { Text = () => $"Lv {SaveEntity.Level}", Style = TextStyle.Number, Anchor = Anchor.BottomLeft, At = new Vector2(12, size * 0.13f), IsShown = () => !IsLocked });
        Add(new UIStarHolder(size * 0.18f) { StarsActive = () => SaveEntity.Star, Anchor = Anchor.Bottom, At = new Vector2(0, -size * 0.04f), IsShown = () => !IsLocked });
        // The condition covers this hero only and accompanies the badge added after it.
        Add(new AnyActionCondition(HeroType));
        Add(new UIBadge());
    }

    public EHero HeroType { get; }

    public override bool IsSelected => list.Picked() == HeroType;

    public override bool IsLocked => !SaveEntity.IsUnlocked;

    private HeroSave SaveEntity => DataManager.Save.User.HeroSaves[HeroType];

    /// <summary>
    /// The list's callback runs before the broadcast, so the owner has already switched heroes when
    /// listeners hear of it. A list without a callback still sends the event.
    /// </summary>
    protected override void Action()
    {
        list.HeroClicked?.Invoke(HeroType);
        Messenger.Broadcast(EventKey.SelectHeroInventory, HeroType);
    }

    /// <summary>
    /// Met when the hero has any action open: a level, a star or the unlock. The version without an
    /// argument checks the hero this portrait stands for.
    /// </summary>
    private sealed class AnyActionCondition(EHero own) : HeroNotifyCondition
    {
        public override bool Validate() => Validate(own);

        public override bool Validate(EHero hero) => Heroes.CanLevelUp(hero) || Heroes.CanStarUp(hero) || Heroes.CanUnlock(hero);
    }
}
