using System.Numerics;

namespace Game.UI;

/// <summary>
/// The window of every pop-up: a title on a ribbon, a close button and a body. It opens with a small leap and lets no
/// touch through.
/// </summary>
public class UIWindow : Plate, IPointerListener
{
    /// <summary>What the window's rim takes at each side.</summary>
    private const float Rim = 36;

    // The ribbon hangs over the upper edge by half.
    private readonly UIHeader header = new() { Anchor = Anchor.Top.By(0.5f, 0.45f), IsActive = false };
    private readonly UICloseButton close = new() { Anchor = Anchor.TopRight.By(0.62f, 0.62f), IsActive = false };

    public UIWindow() : base(Kit.Panel)
    {
        Add(header);
        Add(close);
        Add(new UITweenScale { FromScale = new Vector2(0.8f), IsFading = true });
        Add(new UITweenPlayAudio { SFX_Address = "SFX/UI/sfx_popup_common", SFX_Hide = "SFX/UI/sfx_popup_close" });
    }

    /// <summary>Looked up in the texts.</summary>
    public string? Title
    {
        get => header.Title;
        set
        {
            header.Title = value;
            ShowHeader();
        }
    }

    /// <summary>Shown as it stands.</summary>
    public Func<Phrase>? TitleText
    {
        get => header.TitleText;
        set
        {
            header.TitleText = value;
            ShowHeader();
        }
    }

    /// <summary>Fills the window; without a size of its own, the window is as large as its body.</summary>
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

    /// <summary>Whether the panel can be closed without another choice.</summary>
    public bool HasClose
    {
        get => close.IsActive;
        set => close.SetActive(value);
    }

    /// <summary>Enter presses the close button: for windows whose other buttons all cost something.</summary>
    public bool ClosesOnEnter
    {
        init => close.IsDefault = value;
    }

    private void ShowHeader()
    {
        header.SetActive(header.HasTitle);
        // What is inside keeps clear of the ribbon.
        Body?.Margin = new Edges(Rim, header.HasTitle ? 70 : Rim, Rim, Rim + 4);
    }
}
