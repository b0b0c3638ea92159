using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>One reel of the shrine, with the description of its talent and the button that takes it.</summary>
public sealed class UITalentUpgradeViewItem : Widget
{
    private readonly TalentService service;
    private readonly UITalentReel reel = new() { At = new Vector2(0, 50) };
    private readonly Column infoTalent;
    private TalentEntity? target;
    private (string Name, string Gain, string Level, string Description) texts = ("", "", "", "");

    public UITalentUpgradeViewItem(TalentService service, Func<bool> canPick, Action<UITalentUpgradeViewItem, TalentEntity> pick)
    {
        this.service = service;
        infoTalent = new Column
        {
            At = new Vector2(0, -211),
            Width = 304,
            IsActive = false,
            Components = [new UIScaleOnEnable { Duration = 0.2f }],
            Children =
            [
                new Label { Text = () => texts.Name, Style = TextStyle.Label with { Size = 30 }, Height = 40 },
                new Label { Text = () => texts.Gain, Style = TextStyle.Title with { Color = Kit.Good } },
                new Label { Text = () => texts.Level, Style = TextStyle.Small with { Size = 23 } },
                new Label { Text = () => texts.Description, Style = TextStyle.Body with { Size = 21, LineHeight = 1.1f }, Wraps = true, Height = 56 },
            ],
        };
        Children =
        [
            reel,
            infoTalent,
            new UIBaseButton
            {
                Name = "ButtonPick",
                Key = "Talent/Pick",
                At = new Vector2(0, -362),
                Size = new Vector2(260, 80),
                Spends = true,
                IsEnabled = canPick,
                WhyNot = static () => "Talent/StillSpinning",
                Clicked = PickThisTalentOnClicked,
            },
        ];
        reel.Clicked = PickThisTalentOnClicked;

        void PickThisTalentOnClicked()
        {
            if (target != null)
                pick(this, target);
        }
    }

    /// <summary>Completes when the reel has stopped on the talent.</summary>
    public async Task Spin(TalentEntity talent, float duration, int fillers)
    {
        target = talent;
        infoTalent.SetActive(false);
        await reel.Spin([Filler(), talent, .. Enumerable.Range(0, fillers).Select(_ => Filler())], duration);

        int level = service.GetLevel(talent.Id);
        texts = (
            LocalizeText.GetLocalize($"Stat/{talent.StatKey}"),
            talent.GetValueText(1),
            level == 0 ? LocalizeText.GetLocalize("Talent/New") : LocalizeText.GetLocalize("Common/Level", level),
            LocalizeText.GetLocalize($"Talent/{talent.StatKey}"));
        infoTalent.SetActive(true);
    }

    /// <summary>Marks the reel as picked and returns its middle on the screen.</summary>
    public Vector2 Celebrate()
    {
        reel.Punch();
        Celebration.Burst(reel, Kit.Good);
        return reel.ToScreen(reel.Area.Centre);
    }

    /// <summary>A random talent that passes by while the reel spins. The last talent is never among them, so that it is seen only when it is won.</summary>
    private TalentEntity Filler() => service.Talents[Dice.Range(0, Math.Max(service.Talents.Count - 1, 1))];
}
