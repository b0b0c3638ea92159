using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>
/// A defender in the tray. Pressing it starts to drag a new figure; Enter places one near the tower, and without a focus it takes the
/// first defender.
/// </summary>
public sealed class UIButtonMinionPropertyDetail : Button
{
    public UIButtonMinionPropertyDetail(EnemySkinEntity skin)
    {
        (Name, Size, IsDefault) = ($"Handle{skin.Id}", new Vector2(101, 120), true);
        Add(new Plate(Kit.Well) { Anchor = Anchor.Fill });
        Add(new UIMinionPropertyDetail(skin, 92));
    }

    public required Action Taken { get; init; }

    public required Action Chosen { get; init; }

    protected override void OnHoldEvent()
    {
        if (IsUsable)
            Taken();
    }

    /// <summary>Does nothing for a click of the pointer, whose press has already started a drag.</summary>
    protected override void OnClicked()
    {
        if (Screens.Current.Entered == this)
            Chosen();
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        (IsGrey, Alpha) = (!IsUsable, IsUsable ? 1 : 0.6f);
    }
}
