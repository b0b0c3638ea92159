using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>A hero's card in the collection. After a trial it counts down in place of its button and cannot be picked.</summary>
public sealed class UITryHeroCollectionItem : UITryHeroElement
{
    public const float CardWidth = 380;

    private readonly TryHeroSave tryHeroSave;

    public UITryHeroCollectionItem(TrialService trials, TryHeroSave record) : base(trials, isOwner: false, CardWidth)
    {
        tryHeroSave = record;
        Name = $"Try{record.Hero}";
        Init(record.Hero);
        Footer.Add(new Plate(Kit.Well)
        {
            Size = new Vector2(CardWidth - 64, 80),
            IsShown = () => !CanPick,
            Children =
            [
                new Label
                {
                    Text = () => $"{LocalizeText.GetLocalize("Common/Title_FreeIn")}{(record.NextTimeUnlock - UtcClock.Now).AsCountdown()}",
                    Style = TextStyle.Small with { Size = 24 },
                    Margin = new Edges(16, 0),
                },
            ],
        });
    }

    protected override bool CanPick => tryHeroSave.CanPick;

    protected override string Description => HeroType.GetDescription();
}
