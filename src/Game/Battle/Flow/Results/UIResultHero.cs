using System.Numerics;
using Game.UI;

namespace Game.Battle;

/// <summary>The hero beside the result, cheering in rays of light after a victory.</summary>
internal sealed class UIResultHero : Overlay
{
    /// <summary>Beside the middle, so that the longest gun ends before the summary.</summary>
    private static readonly Vector2 Standpoint = new(-40, 0);

    public UIResultHero(BattleOutcome outcome, bool isCheering)
    {
        Add(new UITweenScale { FromScale = new Vector2(0.5f), IsFading = true });
        if (isCheering)
            Add(new Image(Kit.Rays) { Size = new Vector2(820), At = Standpoint, Alpha = 0.5f, Components = [new Spinner { DegreesPerSecond = 18 }] });

        UIPlayerActor actor = new() { FigureHeight = 400, Gun = outcome.Gun, Pose = isCheering ? "win" : "idle/fight" };
        Add(new UIHeroPedestal(actor) { At = Standpoint });
        actor.Show(outcome.Hero);
    }
}
