using System.Numerics;

namespace Game.UI;

/// <summary>
/// The window of a pop-up, with a title, a close button and a body. It opens with a short animation and blocks
/// touches.
/// </summary>
public class UIWindow : Plate, IPointerListener
{
    /// <summary>The width of the window's border.</summary>
    private const float Rim = 36;

    /// <summary>How far the close button reaches into the window, and a little more.</summary>
    private const float CloseRoom = 50;

    // Half of the ribbon is above the window's upper edge. Its ends stay clear of the close button.
    private readonly UIHeader header = new() { Anchor = Anchor.Top.By(0.5f, 0.45f), Margin = new Edges(CloseRoom, 0), IsActive = false };
    private readonly UICloseButton close = new() { Anchor = Anchor.TopRight.By(0.62f, 0.62f), IsActive = false };

    public UIWindow() : base(Kit.Panel)
    {
        Add(header);
        Add(close);
        Add(new UITweenScale { FromScale = new Vector2(0.8f), IsFading = true });
        Add(new UITweenPlayAudio { SFX_Address = "SFX/UI/sfx_popup_common", SFX_Hide = "SFX/UI/sfx_popup_close" });
    }

    /// <summary>The key of a localised text.</summary>
    public string? Title
    {
        get => header.Title;
        set
        {
            header.Title = value;
            ShowHeader();
        }
    }

    /// <summary>A text that is shown as it is.</summary>
    public Func<Phrase>? TitleText
    {
        get => header.TitleText;
        set
        {
            header.TitleText = value;
            ShowHeader();
        }
    }

    /// <summary>The content. Without a size of its own, the window fits its body.</summary>
    public Widget? Body
    {
        get;
        init
        {
            field = value;
            if (value == null)
                return;

            value.Anchor = Anchor.Fill;
            Add(value, index: 0);
            ShowHeader();
        }
    }

    /// <summary>Whether the window has a close button.</summary>
    public bool HasClose
    {
        get => close.IsActive;
        set => close.SetActive(value);
    }

    /// <summary>The close button of a window behind another one would stick out beside it.</summary>
    protected override void OnRefresh()
    {
        base.OnRefresh();
        close.IsVisible = FindAbove<Panel>() is not { } panel || PanelManager.Instance?.IsBehindWindow(panel) != true;
    }

    private void ShowHeader()
    {
        header.SetActive(header.HasTitle);
        // Keeps the content clear of the ribbon.
        Body?.Margin = new Edges(Rim, header.HasTitle ? 70 : Rim, Rim, Rim + 4);
    }
}
