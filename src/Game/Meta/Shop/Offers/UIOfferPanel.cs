using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>A window around a <see cref="UIOfferPoster"/>. A subclass fills the poster in its own <c>Show</c>.</summary>
public abstract class UIOfferPanel : Panel
{
    /// <param name="title">The key of the text on the ribbon.</param>
    protected UIOfferPanel(string title)
    {
        Title = title;
        Body = new Column { Spacing = 30, Children = [Poster] };
        Content = new UIWindow { TitleText = () => LocalizeText.GetLocalize(Title), HasClose = true, Body = Body };
    }

    /// <summary>The key of the text on the ribbon.</summary>
    protected string Title { get; set; }

    protected UIOfferPoster Poster { get; } = new();

    /// <summary>Holds the poster; tabs can be added below it.</summary>
    protected Column Body { get; }
}
