using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Lists the main stats of the player's hero, equipment included.</summary>
public sealed class UIInfoStatPanel : Panel
{
    private static readonly StatKey[] Stats = [StatKey.Dmg, StatKey.Hp, StatKey.SpeedMove, StatKey.CritRate, StatKey.CritDmg, StatKey.FireRate];

    public UIInfoStatPanel(PlayerContext player) => Content = new UIWindow
    {
        Title = "Loadout/Stats",
        HasClose = true,
        Width = 820,
        Body = new Column { Spacing = 10, Align = Align.Stretch, Children = [.. Stats.Select(stat => StatRow(stat, player))] },
    };

    private static UIListRow StatRow(StatKey stat, PlayerContext player)
    {
        (float Value, string Text) shown = (float.NaN, "");
        return new UIListRow
        {
            MinHeight = 92,
            Parts =
            [
                new Image($"{AtlasName.Stat}/{stat}") { Size = new Vector2(60) },
                new Label { Key = $"Stat/{stat}", Style = TextStyle.Body with { Size = 28 }, Grow = 1, TextAlign = new Vector2(0, 0.5f) },
                new Label { Text = () => ValueText(), Style = TextStyle.Button with { Size = 32 } },
            ],
        };

        string ValueText()
        {
            float value = player.GetStatValue(stat);
            // Damage and health are cut off as on the stat pills, so that both show the same number.
            if (value != shown.Value)
                shown = (value, LocalizeText.GetLocalize($"Loadout/Value_{stat}", stat is StatKey.Dmg or StatKey.Hp ? MathF.Truncate(value) : value));
            return shown.Text;
        }
    }
}
