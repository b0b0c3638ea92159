using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>The player's card in a battle, and below it the gold that the run has won so far.</summary>
public sealed class UIMainGamePanel : Panel
{
    private const float CountSpeed = 6;

    private int countedLoots;
    private double gold;
    private double shownGold;

    public UIMainGamePanel(PlayerContext player, UserSave user)
    {
        TouchMode = TouchMode.Transparent;
        IsPersistent = true;

        Content = new Overlay
        {
            Children =
            [
                new UIPlayerInfoView(player, user) { Anchor = Anchor.TopLeft, Margin = Kit.EdgeMargin, LocalScale = new Vector2(0.86f), Components = [new SeeThrough()] },
                new UIPill
                {
                    Anchor = Anchor.TopLeft,
                    At = new Vector2(50, -130),
                    Width = 200,
                    LocalScale = new Vector2(0.86f),
                    Icon = static () => "icons/gold",
                    Text = () => $"{Math.Round(shownGold).AsScore()}",
                    IsShown = static () => Session != null,
                    Components = [new SeeThrough()],
                },
            ],
        };
    }

    private static DungeonSessionSave? Session => GameController.Instance?.GetSession();

    protected override void OnUpdate(float delta)
    {
        // The run keeps its loot as texts, so they are parsed only when there are new ones. A run that has ended is empty.
        if (Session is { } run && run.LootData.Count > countedLoots)
        {
            countedLoots = run.LootData.Count;
            gold = run.GetLoots().Sum(static loot => loot.Data is ResourceData { Resource: EResource.Gold } won ? won.Value : 0);
        }

        shownGold += (gold - shownGold) * Math.Min(CountSpeed * delta, 1);
    }
}
