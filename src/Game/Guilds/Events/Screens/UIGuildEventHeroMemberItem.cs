using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;

namespace Game.Guilds;

/// <summary>A hero of the hero choice: portrait, element, level and stars.</summary>
public sealed class UIGuildEventHeroMemberItem : UIPortraitButton
{
    private const float Side = 160;

    private readonly GuildEventItem item;
    private readonly Func<bool> isChosen;

    public UIGuildEventHeroMemberItem(GuildEventItem item, GuildEventHero hero, Func<bool> isChosen)
        : base(Side, () => ResourcesLoader.GetSprite(AtlasName.Avatar, hero.Model.Hero)?.Name)
    {
        (this.item, Hero, this.isChosen) = (item, hero, isChosen);
        HeroGameplayDataModel model = hero.Model;
        Name = $"Hero{hero.Type}{model.Hero}";
        EResource stone = DataManager.Base.Hero.GetHero(model.Hero).StoneResource;
        Add(new Image { Anchor = Anchor.TopLeft, Size = new Vector2(Side * 0.3f), At = new Vector2(-6, 8) }).Show(ResourcesLoader.GetSprite(AtlasName.Resources, stone));
        Add(new Label { Text = () => $"Lv {model.HeroLevel}", Style = TextStyle.Number, Anchor = Anchor.BottomLeft, At = new Vector2(12, Side * 0.13f) });
        Add(new UIStarHolder(Side * 0.18f) { StarsActive = () => model.HeroStar, Anchor = Anchor.Bottom, At = new Vector2(0, -Side * 0.04f) });
        if (item.Config.IsCounter(model.Hero))
            Add(new Label { Key = "GuildEvent/Strong", Style = TextStyle.Number with { Size = 22, Color = Kit.Good }, Anchor = Anchor.TopRight, At = new Vector2(0, 10) });
    }

    public GuildEventHero Hero { get; }

    public override bool IsSelected => isChosen();

    public override bool IsLocked => item.IsPlayed(Hero.Type, Hero.Model.Hero);
}
