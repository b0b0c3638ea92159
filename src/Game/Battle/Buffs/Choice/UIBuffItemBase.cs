using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>A card on a screen: icon, name, the border of its class and the level that the run has of it.</summary>
public abstract class UIBuffItemBase : Button
{
    private string border = "ui-kit-3/card.BaseStat";

    protected UIBuffItemBase() => Outline = new Plate { Picture = () => border, Anchor = Anchor.Fill };

    /// <summary>0 if the run does not have the card.</summary>
    public int Level { get; set; }

    public BuffEntity Entity { get; private set; } = new();

    protected Plate Outline { get; }

    protected Image Icon { get; } = new();

    protected Label NameLabel { get; } = new();

    public void SetEntity(BuffEntity entity) => Entity = entity;

    public virtual void SetInfo()
    {
        Icon.Show(Entity.IconSprite);
        NameLabel.Key = $"Buff_Name/{Entity.Type}";
        border = CardStyle.Of(Entity).Border;
    }
}
