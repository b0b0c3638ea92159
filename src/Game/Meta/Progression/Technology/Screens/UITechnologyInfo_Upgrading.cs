using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The countdown of the running research, with the two ways to shorten it.</summary>
public sealed class UITechnologyInfo_Upgrading : Column
{
    public UITechnologyInfo_Upgrading(TechSkillTalentService service)
    {
        FilledText gain = new("TechSkillTalent/Title_ReduceTime");
        Func<Phrase> adText = () => $"{gain.With(service.GainOfAd)} ({service.AdsLeft}/{ConstantValue.AdLeftReduceTimeResearch})";
        Vector2 size = new(470, 80);
        Spacing = 12;
        Children =
        [
            new Label { Key = "TechSkillTalent/Researching", Style = TextStyle.Body },
            new UITimerPanel { Left = () => service.TimeLeftUpgrade, Style = TextStyle.Title with { Color = TextStyle.Small.Color } },
            new UIProgress(Kit.BarLevel) { Size = new Vector2(size.X, 36), Amount = () => service.Progress },
            new UIAdButton
            {
                Size = size,
                Text = adText,
                Place = "reduce_time",
                Placement = "achievement_claim",
                Spends = true,
                IsShown = () => service.AdsLeft > 0,
                Rewarded = () => service.ReduceTimeByAd(),
            },
            new UIBaseButton
            {
                Name = "ButtonNoAd",
                Size = size,
                Text = adText,
                IsShown = () => service.AdsLeft <= 0,
                IsEnabled = static () => false,
                Refused = static () => PanelManager.ShowNotice("Notice/Notice.FullAdOpen", translate: true, ENotice.OnlyYes),
            },
        ];

        if (service.Exchange is not { } exchange)
            return;

        Add(new UIBaseButton
        {
            Name = "ButtonShorten",
            Look = ButtonLook.Violet,
            Size = size,
            Key = "TechSkillTalent/Shorten",
            IconSize = 46,
            Icon = () => ResourcesLoader.GetSprite(AtlasName.Resources, exchange.Resource)?.Name,
            Clicked = static () => PanelManager.Open<UITechnology_ReduceTimeByResourcePanel>(),
        });
    }
}
