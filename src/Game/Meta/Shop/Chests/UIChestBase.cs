using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>What the cards of single chests and of ten-chests share: the gem button, the ribbon and the way to the reveal.</summary>
public abstract class UIChestBase : UIShopNiche
{
    private const double SecondsBetweenPresses = 0.5;

    private double lastTimeClick = double.NegativeInfinity;

    protected UIChestBase(ChestEntity entity, ChestService chests)
        : base(ChestLook.Of(entity.Type).Light)
    {
        (Entity, Chests) = (entity, chests);
        Name = $"Chest{entity.Type}";
    }

    public ChestEntity Entity { get; }

    protected ChestService Chests { get; }

    protected UIPriceButton ButtonGem(Vector2 size, Func<bool> isShown) => new()
    {
        Name = "ButtonGem",
        Size = size,
        Padding = new Edges(14, 8, 16, 20),
        IsShown = isShown,
        Price = () => Entity.CurrencyCost,
        Clicked = OpenViaGemOnClicked,
    };

    /// <summary>Counts down to the guaranteed find. Silver chests have none.</summary>
    protected Plate GuaranteeRibbon(Vector2 at)
    {
        FilledText text = new(Entity.Single == EChest.Hero ? "Common/Get_Hero_After" : "Common/Get_Epic_After");
        return new Plate("shop/ribbon")
        {
            Size = new Vector2(250, 68),
            At = at,
            IsActive = Entity.Single != EChest.Silver,
            Children =
            [
                new Label
                {
                    Text = () => text.With(Chests.ChestsToGuarantee(Entity)),
                    Style = TextStyle.Label with { Size = 22, LineHeight = 1 },
                    Wraps = true,
                    Margin = new Edges(32, 0, 32, 8),
                },
            ],
        };
    }

    private void OpenViaGemOnClicked() => Press(Chests.OpenWithGems, Entity.CurrencyCost);

    /// <summary>Opens the chest in the given way, unless this is the second half of a double click.</summary>
    protected void Press(Func<ChestEntity, ChestOpening?> open, ResourceData price)
    {
        if (RealTime.Now - lastTimeClick < SecondsBetweenPresses)
            return;
        lastTimeClick = RealTime.Now;
        if (open(Entity) is { } opening)
            ChestPresentation.Show(opening);
        else
            Shortage.Answer(price);
    }
}
