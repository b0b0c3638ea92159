using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The trial card of a hero, with the hero's living preview and passive.</summary>
public class UITryHeroElement : UITrialCard
{
    private readonly TrialService trials;
    private readonly UIPlayerActor uiActor;

    public UITryHeroElement(TrialService trials, bool isOwner, float width = 500) : base(isOwner, TrialService.HeroAdPlace, width)
    {
        this.trials = trials;
        Stage.Add(new Image("heroes/shadow") { Anchor = Anchor.Bottom, At = new Vector2(0, 6), Size = new Vector2(200, 36) });
        uiActor = Stage.Add(new UIPlayerActor { FigureHeight = Math.Min(280, width * 0.66f), Anchor = Anchor.Bottom, At = new Vector2(0, 22) });
    }

    public EHero HeroType => uiActor.Hero;

    public bool LooksLeft
    {
        init => uiActor.LooksLeft = value;
    }

    public override bool IsAdRequire => !IsOwner && trials.IsAdRequired(HeroType);

    protected override string Title => HeroType == EHero.None ? "" : LocalizeText.GetLocalize(HeroType);

    protected override string Description => HeroType == EHero.None ? "" : HeroType.GetPassiveDescription();

    public void Init(EHero hero) => uiActor.Show(hero);
}
