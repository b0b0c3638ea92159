/*
 * Shows every concrete subclass of Panel in English and German and collects the visible labels
 * with letters smaller than 18, so that one run names all offenders instead of stopping at the
 * first.
 */
using Game.Core;
using Game.UI;

namespace Game.Tests.UI;

/// <summary>Texts shrink before they run out of their place; here is where they would become too small to read.</summary>
public sealed class TextFitTests : IDisposable
{
    private const float Smallest = 18;

    private readonly ScreenFixture screen = new(isDeveloper: true);

    public void Dispose() => screen.Dispose();

    [Theory]
    [InlineData("en")]
    [InlineData("de")]
    public void Every_text_of_every_panel_is_readable(string language)
    {
        screen.Host.Get<Localization>().Choose(language);
        Batch batch = new();
        List<string> tooSmall = [];

        // The types come from reflection, so a new panel in that assembly is tested without a
        // change here. It must then cope with being created and shown without any further set-up.
        foreach (Type type in typeof(Panel).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Panel)) && !type.IsAbstract))
        {
            Panel panel = PanelManager.Create(type);
            panel.Show();
            screen.Host.Run(1);
            screen.Host.Renderer.Draw(batch);
            tooSmall.AddRange(panel.FindAllBelow<Label>()
                .Where(label => label.IsSeen && label.ShownText.Length > 0 && label.LetterSize < Smallest)
                .Select(label => $"{type.Name}: {label.ShownText} ({label.LetterSize:0})"));
            panel.Destroy();
            screen.Host.Frame();
        }

        Assert.Empty(tooSmall);
    }
}
