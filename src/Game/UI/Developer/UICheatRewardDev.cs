/*
 * Turns one line of loot texts into rewards: the button splits the input at "|", builds a
 * LootParams from each part and passes the list to the panel manager, while a FormatException
 * marks the input as wrong until its text changes.
 */
using Game.Data;

namespace Game.UI;

/// <summary>Gives the player the rewards that a developer enters as loot texts, separated by "|".</summary>
public sealed class UICheatRewardDev : Panel
{
    private readonly UITextInput input;
    private bool isWrong;

    public UICheatRewardDev()
    {
        input = new UITextInput
        {
            Width = 760,
            MaxLength = 500,
            Hint = static () => "Resource;Gem;50|Resource;Gold;100",
            IsWrong = () => isWrong,
            Changed = _ => isWrong = false,
        };

        Content = new UIWindow
        {
            TitleText = static () => "Rewards",
            HasClose = true,
            Body = new Column
            {
                Spacing = 28,
                Children = [input, new UIBaseButton { Look = ButtonLook.Primary, Key = "Common/Claim", MinWidth = 220, Clicked = ClaimOnClicked }],
            },
        };
    }

    /// <summary>The entered loot texts.</summary>
    public string Text
    {
        get => input.Value;
        set => input.Value = value;
    }

    public void ClaimOnClicked()
    {
        try
        {
            // The list is complete before ShowRewards is called, so one part that LootParams
            // rejects keeps back the others too. "A | B" gives "A" and "B", trimmed.
            PanelManager.ShowRewards([.. input.Value.Split('|').Select(static text => new LootParams(text.Trim()))]);
        }
        catch (FormatException error)
        {
            isWrong = true;
            Logger.Log($"[Rewards] {error.Message}");
        }
    }
}
