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

    /// <summary>The pictures of the selected and the other state.</summary>
    public string OnSpr { get; init; } = Kit.TabOn;

    public string OffSpr { get; init; } = Kit.TabOff;

    /// <summary>Whether the tab always has the size of its picture.</summary>
    public bool IsSetNative { get; init; }

    /// <summary>Whether the text also changes its colour when the tab is selected.</summary>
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

    /// <summary>Called when the tab was added to its control.</summary>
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
