using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>A card on a screen: icon, name, the border of its class and the level that the run has of it.</summary>
public abstract class UIBuffItemBase : Button
{
    private string border = "ui-kit-3/card.BaseStat";

    protected UIBuffItemBase() => BuffOutlineImg = new Plate { Picture = () => border, Anchor = Anchor.Fill };

    /// <summary>0 if the run does not have the card.</summary>
    public int Level { get; set; }

    public BuffEntity Entity { get; private set; } = new();

    protected Plate BuffOutlineImg { get; }

    protected Image BuffIconImg { get; } = new();

    protected Label BuffNameTxt { get; } = new();

    public void SetEntity(BuffEntity entity) => Entity = entity;

    public virtual void SetInfo()
    {
        BuffIconImg.Show(Entity.IconSprite);
        BuffNameTxt.Key = $"Buff_Name/{Entity.Type}";
        border = CardStyle.Of(Entity).Border;
    }
}
