using System.Numerics;
using Engine;
using Game.Battle;
using Game.UI;

namespace Viewer;

/// <summary>Shows the <see cref="RangeExhibits"/> in the workshop one after another, in the name of the first enemy.</summary>
internal sealed class RangeExhibition(RangeFoes foes, IReadOnlyList<string> names) : Component
{
    private const float Interval = 3;

    private static readonly Vector2 Launch = new(14, 1.9f);

    private string current = "";

    /// <summary>Shows the exhibits that are among the wishes or, if none is, all of them.</summary>
    public static void Open(RangeController range, string[] wishes)
    {
        string[] chosen = [.. RangeExhibits.Names.Where(wishes.Contains)];
        RangeExhibition exhibition = range.Object.Add(new RangeExhibition(range.Foes, chosen.Length > 0 ? chosen : [.. RangeExhibits.Names]));
        PanelManager.Instance!.GetPanel<GameUIPanel>()!.Content!.Add(
            new Label { Anchor = Anchor.Top, At = new Vector2(0, -150), Style = TextStyle.Number, Text = () => exhibition.current });
    }

    protected override void OnStarted() => Run(ShowAll());

    private async Task ShowAll()
    {
        for (int index = 0; ; index = (index + 1) % names.Count)
        {
            await Until(() => foes.Watched is { IsDead: false });
            RangeExhibits.Show(current = names[index], foes.Watched!, Launch);
            if (current == "Timer")
                RangeController.StartStage();
            await Wait(Interval);
        }
    }
}
