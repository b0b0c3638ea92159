using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.UI;

namespace Game.Modes;

/// <summary>The line of a lesson, on a ribbon at the top. The battle goes on behind it.</summary>
public sealed class TutorialTextPanel : Panel
{
    private readonly Image check = new("ui-kit-4/check") { Size = new Vector2(76), Anchor = Anchor.Right, At = new Vector2(6, 4), Alpha = 0 };
    private Func<string> term = static () => TutorialLesson.Shoot.Text;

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
            Components = [new UITweenFadeMove { Offset = new Vector2(0, 140) }, new SeeThrough()],
            Children = [new Label { Name = "Text", Text = () => LocalizeText.GetLocalize(term()), Style = TextStyle.Title, Margin = new Edges(76, 0, 76, 14) }, check],
        };
    }

    /// <param name="term">Read every frame for the key of the text.</param>
    public void SetUp(Func<string> term)
    {
        this.term = term;
        Show();
    }

    /// <summary>Marks the lesson as done.</summary>
    public void Praise()
    {
        check.Alpha = 1;
        check.ScaleTo(1, 0.3f).From(2.2f).With(Ease.OutBack);
    }
}
