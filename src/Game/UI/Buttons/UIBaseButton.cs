using System.Numerics;
using Game.Core;

namespace Game.UI;

/// <summary>
/// The base of all buttons: a face with a text, an icon or both. A click calls <see cref="Action()"/>, which
/// subclasses may override, and by default <c>Clicked</c>.
/// </summary>
public class UIBaseButton : Button, IButton
{
    /// <summary>How far the face moves down when pressed.</summary>
    private const float Drop = 8;

    private const float ReadingSeconds = 2;

    private static readonly TextStyle Small = TextStyle.Button with { Size = 29 };

    private readonly Row face = new() { Spacing = 12, Anchor = Anchor.Fill, Spread = Align.Center };
    // Keeps two lines of text clear of the shine at the upper edge.
    private readonly Label label = new() { IsActive = false, Margin = new Edges(0, 4, 0, 2) };
    private readonly Image icon = new() { IsActive = false };
    private readonly WidgetEffect drop;
    private bool hasOwnStyle;
    private bool looksUsable = true;
    private double ignoredAt = double.NegativeInfinity;

    public UIBaseButton()
    {
        Height = 96;
        MinWidth = 120;
        Padding = new Edges(28, 10, 28, 24);
        face.Add(icon);
        face.Add(label);
        Add(face);
        drop = face.AddEffect();
        Add(new UIButtonSound());
        Add(new UIButtonScalable { ScaleFactorIn = 0.95f, ScaleFactorOut = 1.05f, TimeScale = 0.09f });
    }

    public ButtonLook Look { get; set; }

    /// <summary>
    /// Whether a press pays with gold, gems or the like, or takes one of several things for good. It is ignored just after a panel has
    /// opened or closed or the buttons of a panel have changed, when it was probably meant for what stood there.
    /// </summary>
    public bool Spends { get; init; }

    /// <summary>
    /// Whether it pays what players would miss, such as gems. Each hurried press then asks for another pause, so that no series of quick
    /// presses, for example through the opening of chests, comes to pay in the end.
    /// </summary>
    public virtual bool IsDear { get; init; }

    /// <summary>The key of a localised text.</summary>
    public string? Key
    {
        init
        {
            label.Key = value;
            label.SetActive(true);
        }
    }

    /// <summary>A text that is shown as it is.</summary>
    public Func<Phrase>? Text
    {
        init
        {
            label.Text = value;
            label.SetActive(true);
        }
    }

    /// <summary>The key of the text that says why the button is grey, shown when it is pressed. <see cref="Button.Refused"/> replaces it.</summary>
    public Func<string>? WhyNot { get; init; }

    /// <summary>By default, the text size depends on the button's height.</summary>
    public TextStyle TextStyle
    {
        init
        {
            label.Style = value;
            hasOwnStyle = true;
        }
    }

    /// <summary>The name of an icon before the text.</summary>
    public Func<Phrase>? Icon
    {
        init
        {
            icon.Sprite = value;
            icon.SetActive(true);
        }
    }

    public float IconSize
    {
        init => icon.Size = new Vector2(value);
    }

    /// <summary>The scale at rest. The press animation is relative to it.</summary>
    public float Origin
    {
        get => LocalScale.X;
        init => LocalScale = new Vector2(value);
    }

    /// <summary>The sound of a click, or null for none.</summary>
    public string? Sound
    {
        init => Get<UIButtonSound>().SFX_Address = value;
    }

    public override bool TakesClicks =>
        !Spends || (PanelManager.Instance is not { IsJustUncovered: true } && RealTime.Now - ignoredAt >= PanelManager.SecondsToNotice);

    /// <summary>The container for content that moves down with the face.</summary>
    protected Row Face => face;

    protected override void OnCreated()
    {
        if (!hasOwnStyle)
            label.Style = Height switch { <= 80 => Small, >= 140 => TextStyle.Huge, _ => TextStyle.Button };
        OnInit();
    }

    void IButton.OnInit() => OnInit();

    void IButton.Action() => Click();

    /// <summary>Called once, before the button is first used.</summary>
    protected virtual void OnInit()
    {
    }

    /// <summary>Called on click.</summary>
    protected virtual void Action() => Clicked?.Invoke();

    protected override void OnClicked()
    {
        // The focus may still be on the screen behind, from where the player came. Then the next Enter would pay again at once.
        if (Spends && Screens.Current.Entered == this && Screens.Current.Focused != this)
            Screens.Current.Focus(null);
        Action();
    }

    /// <summary>A click counts as hurried from its press on, also if it is released later.</summary>
    protected override void OnHoldEvent()
    {
        if (!TakesClicks)
            AskForPause();
        base.OnHoldEvent();
    }

    /// <summary>The pause after a click begins with its press. From the release on, it would never end for a player who clicks steadily.</summary>
    protected override void OnIgnored()
    {
        if (!IsPressed)
            AskForPause();
    }

    protected override void OnRefused()
    {
        Sounds.Play("SFX/UI/sfx_error", 0.6f);
        if (WhyNot != null && Refused == null)
            PanelManager.ShowToast(LocalizeText.GetLocalize(WhyNot()), ReadingSeconds);
        base.OnRefused();
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();

        // A grey button gets its colour only when it takes clicks. One that has its colour keeps it, or it would flicker whenever a panel opens.
        looksUsable = IsUsable && (looksUsable || TakesClicks);
        icon.IsGrey = !looksUsable;
        label.Tint = looksUsable ? Color.White : Kit.Disabled;
        drop.Shift = new Vector2(0, IsPressed && looksUsable && Look != ButtonLook.None ? -Drop : 0);
    }

    protected override void Draw(Batch batch) => DrawLook(batch, Look);

    protected void DrawLook(Batch batch, ButtonLook look)
    {
        if (ButtonPictures.Of(look) is not { } pictures)
            return;

        string name = !looksUsable ? pictures.Disabled : IsPressed ? pictures.Pressed : pictures.Normal;
        batch.NineSlice(Sprites.Get(name), Matrix3x2.Identity, DrawnArea, Color.White);
    }

    private void AskForPause()
    {
        if (IsDear)
            ignoredAt = RealTime.Now;
    }
}
