/*
 * Lays out the console as one window and binds its controls to the given DebugOptions. Switches
 * read their state through functions, the enemy field writes each change back at once, and the
 * buff field is parsed only when SpawnBuff is pressed. Account buttons confirm with a toast;
 * battle controls ask IsInBattle whether they are enabled.
 */
using Game.UI;

namespace Game.Home;

/// <summary>The console: the <see cref="DebugOptions"/> by category. Outside a battle the battle options are disabled.</summary>
public sealed class UIDebugConsolePanel : Panel
{
    private const float FieldWidth = 260;

    private readonly DebugOptions options;

    public UIDebugConsolePanel(DebugOptions options)
    {
        this.options = options;
        // Both fields start from the stored options, so a new panel shows the last enemy id typed
        // and the last buff number accepted.
        UITextInput buff = Field("BuffID", $"{options.BuffID}");
        UITextInput enemy = Field("EnemyID", options.EnemyID);
        enemy.Changed = text => options.EnemyID = text;

        Content = CheatKit.Window(
            "Console",
            CheatKit.Line("ToggleUI", Switch("UIEnable", () => options.UIEnable, isOn => options.UIEnable = isOn)),
            CheatKit.Line("Unlock All Map", AccountAction("UnlockAllMap", options.UnlockAllMap)),
            CheatKit.Line("Game", Switch("Immune", () => options.Immune, isOn => options.Immune = isOn), buff, BattleAction("SpawnBuff", () => SpawnBuff(buff.Value))),
            CheatKit.Line("SpawnEnemy", enemy, BattleAction("SpawnEnemy", options.SpawnEnemy), BattleAction("ClearEnemy", options.ClearEnemy)),
            CheatKit.Line("Unlock all item", AccountAction("UnlockItem", DebugOptions.UnlockItem)),
            CheatKit.Line("Resource", AccountAction("AddGold", DebugOptions.AddGold), AccountAction("AddGem", DebugOptions.AddGem), AccountAction("AddEXP", DebugOptions.AddEXP)),
            CheatKit.Line("Unlock Hero", AccountAction("UnlockHero", options.UnlockHero)));
    }

    private static UIButtonCheat AccountAction(string name, Action action) => new(name, () =>
    {
        // An exception here skips the toast, so "done" appears only after the action has returned.
        action();
        PanelManager.ShowToast($"{name} done");
    });

    /// <summary>
    /// A function rather than a fixed value, so the button can follow the start and end of a
    /// battle.
    /// </summary>
    private UIButtonCheat BattleAction(string name, Action action) => new(name, action) { IsEnabled = () => options.IsInBattle };

    private UITextInput Field(string name, string value) => new() { Name = name, Width = FieldWidth, Hint = () => name, Value = value, IsEnabled = () => options.IsInBattle };

    private Row Switch(string name, Func<bool> isOn, Action<bool> switched) => new()
    {
        Spacing = 14,
        Children =
        [
            new UIToggle { Name = $"Cheat{name}", IsOn = isOn, Switched = switched, IsEnabled = () => options.IsInBattle },
            new Label { Text = () => name, Style = TextStyle.Label, Width = 130 },
        ],
    };

    private void SpawnBuff(string id)
    {
        // Text that is not a number from 0 to int.MaxValue leaves the stored BuffID unchanged.
        if (!CheatKit.TryReadNumber(id, 0, int.MaxValue, out int buff))
            return;

        // Stored first, because options.SpawnBuff reads the number from there.
        options.BuffID = buff;
        options.SpawnBuff();
    }
}
