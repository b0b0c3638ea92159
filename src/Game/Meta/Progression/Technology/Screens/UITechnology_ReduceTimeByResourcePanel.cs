using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Lets the player choose how much to spend on shortening the research, up to what ends it.</summary>
public sealed class UITechnology_ReduceTimeByResourcePanel : Panel
{
    private const int Step = 10;

    private readonly TechSkillTalentService service;
    private readonly ResourcesSave wallet;
    private readonly ResourceData currentCost;
    private int highest;
    private string gain = "";

    public UITechnology_ReduceTimeByResourcePanel(TechSkillTalentService service, ResourcesSave wallet)
    {
        (this.service, this.wallet) = (service, wallet);
        currentCost = new ResourceData(service.Exchange?.Resource ?? EResource.Gem, Step);
        Content = new UIWindow
        {
            Title = "TechSkillTalent/Shorten",
            HasClose = true,
            Width = 900,
            Body = new Column
            {
                Spacing = 28,
                Children =
                [
                    new UITimerPanel { Left = () => service.TimeLeftUpgrade, Style = TextStyle.Title with { Color = TextStyle.Small.Color } },
                    new Row
                    {
                        Spacing = 12,
                        Children = [Stepper(-Step), Stepper(-1), new Label { Text = () => $"{currentCost.Value}", Style = TextStyle.Huge, Width = 200 }, Stepper(1), Stepper(Step)],
                    },
                    new Label { Text = () => gain, Style = TextStyle.Button with { Color = Kit.Good } },
                    new UIPriceButton { Name = "ButtonUse", Look = ButtonLook.Primary, MinWidth = 300, Price = () => currentCost, Clicked = UseOnClicked },
                ],
            },
        };
    }

    public override void Show()
    {
        SetStatus(Step);
        base.Show();
    }

    public override void OnUpdate()
    {
        if (!service.IsUpgrading)
            Close();
    }

    private UIBaseButton Stepper(int change) => new()
    {
        Name = $"Button{change:+0;-0}",
        Width = 130,
        Text = () => $"{change:+0;-0}",
        IsEnabled = () => change < 0 ? currentCost.Value > 1 : currentCost.Value < highest,
        Clicked = () => SetStatus((int)currentCost.Value + change),
    };

    /// <summary>A player who owns nothing is offered one unit, so that the button can offer a way to get more.</summary>
    private void SetStatus(int wanted)
    {
        highest = (int)Math.Max(1, Math.Min(wallet.GetResource(currentCost.Resource), service.AmountToFinish()));
        currentCost.Value = Math.Clamp(wanted, 1, highest);
        gain = LocalizeText.GetLocalize("TechSkillTalent/Title_ReduceTime", service.TimeFor((int)currentCost.Value).InSentence());
    }

    private void UseOnClicked()
    {
        if (IsOpen)
            service.ReduceTimeByResource((int)currentCost.Value);
        Close();
    }
}
