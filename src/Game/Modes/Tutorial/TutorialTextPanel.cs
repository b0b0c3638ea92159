using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.UI;

namespace Game.Modes;

/// <summary>The line of a lesson, on a ribbon at the top. The battle goes on behind it, and it fades when the hero comes near.</summary>
public sealed class TutorialTextPanel : Panel
{
    private const float HeroHeight = 2.4f;

    /// <summary>The ribbon fades while the hero's head covers these last design pixels below it.</summary>
    private const float FadeDistance = 70;

    private readonly Image check = new("ui-kit-4/check") { Size = new Vector2(76), Anchor = Anchor.Right, At = new Vector2(6, 4), Alpha = 0 };
    private readonly WidgetEffect giveWay;
    private Func<string> term = static () => TutorialLesson.Shoot.Text;
    private ActorBase? hero;

    public TutorialTextPanel()
    {
        TouchMode = TouchMode.Transparent;
        Content = new Plate("ui-kit-4/ribbon")
        {
            Anchor = Anchor.Top,
            At = new Vector2(0, -16),
            MinWidth = 560,
            MaxWidth = 1100,
            Height = 118,
            Components = [new UITweenFadeMove { Offset = new Vector2(0, 140) }],
            Children = [new Label { Name = "Text", Text = () => LocalizeText.GetLocalize(term()), Style = TextStyle.Title, Margin = new Edges(76, 0, 76, 14) }, check],
        };
        giveWay = Content.AddEffect();
    }

    /// <param name="term">Read every frame for the key of the text.</param>
    public void SetUp(Func<string> term, ActorBase hero)
    {
        (this.term, this.hero) = (term, hero);
        Show();
    }

    /// <summary>Marks the lesson as done.</summary>
    public void Praise()
    {
        check.Alpha = 1;
        check.ScaleTo(1, 0.3f).From(2.2f).With(Ease.OutBack);
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        if (hero is not { IsAlive: true })
            return;

        Vector2 head = Screens.Current.FromWindow(Camera.Main.ToWindow(hero.Position + new Vector2(0, HeroHeight)));
        Bounds ribbon = Content!.Area;
        Vector2 at = Content.FromScreen(head);
        float distance = MathF.Max(ribbon.Bottom - at.Y, MathF.Abs(at.X - ribbon.Centre.X) - ribbon.Size.X / 2 - PixelsPerUnit);
        giveWay.Alpha = Math.Clamp(distance / FadeDistance, 0, 1);
    }
}
