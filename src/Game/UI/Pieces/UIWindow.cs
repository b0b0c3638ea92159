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

    private readonly Label title = new() { Style = TextStyle.Title, Margin = new Edges(84, 0, 84, 8) };
    private readonly Widget header;
    private readonly UICloseButton close = new() { Anchor = Anchor.TopRight.By(0.62f, 0.62f), IsActive = false };

    public UIWindow() : base(Kit.Panel)
    {
        // The ribbon hangs over the upper edge by half.
        header = new Plate(Kit.Header) { Anchor = Anchor.Top.By(0.5f, 0.45f), MinWidth = 400, Height = 100, IsActive = false, Children = [title] };
        Add(header);
        Add(close);
        Add(new UITweenScale { FromScale = new Vector2(0.8f), IsFading = true });
        Add(new UITweenPlayAudio { SFX_Address = "SFX/UI/sfx_popup_common", SFX_Hide = "SFX/UI/sfx_popup_close" });
    }

    /// <summary>Looked up in the texts.</summary>
    public string? Title
    {
        get => title.Key;
        set
        {
            title.Key = value;
            ShowHeader();
        }
    }

    /// <summary>Shown as it stands.</summary>
    public Func<Phrase>? TitleText
    {
        get => title.Text;
        set
        {
            title.Text = value;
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

    private void ShowHeader()
    {
        bool hasTitle = title.Key != null || title.Text != null;
        header.SetActive(hasTitle);
        // What is inside keeps clear of the ribbon.
        Body?.Margin = new Edges(Rim, hasTitle ? 70 : Rim, Rim, Rim + 4);
    }
}
