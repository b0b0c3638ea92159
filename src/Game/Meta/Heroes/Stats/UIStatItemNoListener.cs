using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>A stat pill that shows what its screen sets, and can show what the next upgrade adds.</summary>
public sealed class UIStatItemNoListener : UIStatItem
{
    private readonly Label statAddTxt = new() { Style = TextStyle.Button with { Size = 32, Color = Kit.Good }, IsActive = false };

    public UIStatItemNoListener()
    {
        statAddTxt.Text = () => $"<color=white>(</color>+{AddedAmount.AsScore()}<color=white>)</color>";
        Parts.Add(statAddTxt);
    }

    public double AddedAmount { get; private set; }

    /// <summary>0 shows nothing.</summary>
    public void SetAddStat(float amount)
    {
        AddedAmount = amount;
        statAddTxt.SetActive(amount != 0);
    }
}
