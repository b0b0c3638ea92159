namespace Game.UI;

/// <summary>
/// A row of tabs above a page. Exactly one tab is selected, and only its page is active. The first tab is selected
/// each time the control is enabled.
/// </summary>
public class UITabControl : Widget
{
    private const float TabHeight = 72;
    private const float Overlap = 8;

    private readonly Row strip;
    private readonly Widget frame;
    private readonly float pageMargin;
    private readonly List<UIButtonTab> buttons = [];
    private readonly List<UIContentTab> pages = [];

    public UITabControl()
        : this(
            new Plate(Kit.Panel) { Anchor = Anchor.Fill, Margin = new Edges(0, TabHeight - Overlap, 0, 0) },
            new Row { Anchor = Anchor.TopLeft, Spacing = 8, Margin = new Edges(28, 0, 28, 0) },
            pageMargin: 32)
    {
    }

    /// <summary>For a custom layout: the pages go into the frame, the tabs into the strip.</summary>
    protected UITabControl(Widget frame, Row strip, float pageMargin)
    {
        (this.frame, this.strip, this.pageMargin) = (frame, strip, pageMargin);
        Anchor = Anchor.Fill;
        Add(frame);
        Add(strip);
    }

    /// <summary>All tabs with their pages.</summary>
    public IReadOnlyList<(UIButtonTab Button, UIContentTab Page)> Tabs
    {
        init
        {
            foreach ((UIButtonTab button, UIContentTab page) in value)
            {
                page.SetActive(false);
                page.Margin = pageMargin;
                buttons.Add(strip.Add(button));
                pages.Add(frame.Add(page));
                button.Register(this, page);
            }
        }
    }

    public IReadOnlyList<UIButtonTab> Buttons => buttons;

    public IReadOnlyList<UIContentTab> Pages => pages;

    /// <summary>Called after each selection with the selected tab.</summary>
    public Action<UIButtonTab>? OnChangeTabButton { get; set; }

    public UIContentTab? Current { get; private set; }

    public void SetTab(int index) => SetTab(buttons[index], pages[index]);

    public void SetTab(UIButtonTab button, UIContentTab page)
    {
        foreach (UIButtonTab other in buttons)
            other.SetSelected(false);
        foreach (UIContentTab other in pages)
            other.Close();

        button.SetSelected(true);
        Current = page;
        page.SetActive(true);
        page.Show();
        Listeners.Call(OnChangeTabButton, button);
    }

    /// <summary>The first page of a class with its tab, or null if there is none.</summary>
    public T? GetContentTab<T>(out UIButtonTab? button) where T : UIContentTab
    {
        int index = pages.FindIndex(static page => page is T);
        button = index < 0 ? null : buttons[index];
        return index < 0 ? null : (T)pages[index];
    }

    protected override void OnEnabled()
    {
        if (buttons.Count > 0)
            SetTab(0);
    }
}
