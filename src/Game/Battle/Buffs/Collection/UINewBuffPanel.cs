using Game.UI;

namespace Game.Battle;

/// <summary>A pop-up with the cards that open with a world.</summary>
public sealed class UINewBuffPanel : Panel
{
    public UINewBuffPanel() => Content = new UIWindow { Title = "Common/Title_New_Cards", HasClose = true, Body = ContentNewBuff };

    public UINewBuffList ContentNewBuff { get; } = new();

    public void Show(int dungeon)
    {
        ContentNewBuff.Show(dungeon);
        Show();
    }
}
