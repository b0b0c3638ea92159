using Game.Core;

namespace Game.UI;

/// <summary>A tab of a <see cref="UITabControl"/>.</summary>
public class UIButtonTab : UIBaseButton
{
    private UITabControl? control;
    private UIContentTab? tab;

    public UIButtonTab()
    {
        Look = ButtonLook.None;
        Height = 72;
        MinWidth = 180;
        Padding = new Edges(28, 12, 28, 12);
        TextStyle = TextStyle.Label with { Size = 30 };
        Sound = "SFX/UI/sfx_tab";
    }

    public bool IsSelected { get; private set; }

    /// <summary>Its pictures while it is chosen, and while it is not.</summary>
    public string OnSpr { get; init; } = Kit.TabOn;

    public string OffSpr { get; init; } = Kit.TabOff;

    /// <summary>The tab is always as large as its picture.</summary>
    public bool IsSetNative { get; init; }

    /// <summary>The text says too whether the tab is chosen, by its colour.</summary>
    public bool IsSetColorTitle { get; init; }

    public void Register(UITabControl control, UIContentTab tab)
    {
        this.control = control;
        this.tab = tab;
        Init();
    }

    public virtual void SetSelected(bool isSelected)
    {
        IsSelected = isSelected;
        if (IsSetNative)
            Size = Sprites.Get(isSelected ? OnSpr : OffSpr).BoxSize;
    }

    /// <summary>The control knows the tab now.</summary>
    protected virtual void Init()
    {
    }

    protected override void Action()
    {
        base.Action();
        control!.SetTab(this, tab!);
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        Face.Alpha = IsSelected ? 1 : 0.75f;
        if (IsSetColorTitle)
            Face.FindBelow<Label>()?.Tint = IsSelected ? ConstantValue.ShopTabColorTextOn : ConstantValue.ShopTabColorTextOff;
    }

    protected override void Draw(Batch batch)
    {
        string picture = !IsUsable ? Kit.TabDisabled : IsSelected ? OnSpr : IsPressed && OffSpr == Kit.TabOff ? Kit.TabPressed : OffSpr;
        batch.NineSlice(Sprites.Get(picture), System.Numerics.Matrix3x2.Identity, DrawnArea, Color.White);
    }
}
