using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>
/// The button of every offer that costs an ad. It shows the ad icon before its text, and a player who skips ads sees the text
/// alone. It tells the player when there was no reward.
/// </summary>
public sealed class UIAdButton : UIBaseButton
{
    private readonly AdService ads = Host.Current.Get<AdService>();
    private bool isWaiting;
    private UINoticePanel? notice;

    public UIAdButton()
    {
        Name = "ButtonAd";
        Face.Add(new Image("features-2/advert") { Size = new Vector2(56), IsShown = () => !ads.IsFree(Place!) }, index: 0);
    }

    /// <summary>Names the feature for analytics and for the free-ad rules.</summary>
    public new required string Place { get; init; }

    /// <summary>Names the feature for the ad network; the place unless set.</summary>
    public string? Placement { get; init; }

    /// <summary>Gives the reward. It is also called when the screen has closed meanwhile, so credit before showing anything.</summary>
    public required Action Rewarded { get; init; }

    /// <summary>Asked at the press; false shows no ad.</summary>
    public Func<bool>? MayShow { get; init; }

    /// <summary>Called when the ad has paid no reward.</summary>
    public Action? Failed { get; init; }

    /// <summary>From the press until the answer, or until the notice of a failure is closed. Countdowns stand still meanwhile.</summary>
    public bool IsBusy => isWaiting || notice is { IsOpen: true };

    protected override void Action()
    {
        if (IsBusy || MayShow?.Invoke() == false)
            return;

        isWaiting = true;
        ads.ShowRewardedAd(Place, Answer, Placement ?? Place);
    }

    private void Answer(bool isRewarded)
    {
        isWaiting = false;
        if (isRewarded)
        {
            Sounds.Play("SFX/UI/sfx_ad_reward");
            Rewarded();
        }
        else if (IsActiveInScene)
        {
            notice = PanelManager.ShowNotice(LocalizeKey.NoticeKey._Notice_NotAd, translate: true, ENotice.OnlyYes);
            Failed?.Invoke();
        }
    }
}
