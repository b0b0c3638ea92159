using System.Numerics;

namespace Game.Meta;

/// <summary>Ten chests at once, for gems.</summary>
public sealed class UITenChestCard : UIChestBase
{
    public UITenChestCard(ChestEntity entity, ChestService chests)
        : base(entity, chests)
    {
        Size = new Vector2(520, 180);
        LightAt = new Vector2(-120, 0);
        string picture = ChestLook.Of(entity.Type).Picture;
        Color behind = Color.Hex("B9AEDC");
        Widget buy = ButtonGem(new Vector2(206, 76), () => entity.HasGemPrice);
        buy.At = new Vector2(118, -30);
        Children =
        [
            new Image(picture) { Size = new Vector2(100), At = new Vector2(-186, 16), Tint = behind },
            new Image(picture) { Size = new Vector2(100), At = new Vector2(-66, 16), Tint = behind },
            new Image(picture) { Size = new Vector2(132), At = new Vector2(-128, -8) },
            new Label { Text = () => $"x{entity.NumberOpen}", Style = TextStyle.Title with { Size = 48, Turn = 6 }, At = new Vector2(-50, -36) },
            GuaranteeRibbon(new Vector2(118, 40)),
            buy,
        ];
    }
}
