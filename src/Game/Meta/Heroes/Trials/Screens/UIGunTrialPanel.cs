using Game.Data;

namespace Game.Meta;

/// <summary>Lets the player choose between the equipped gun and a lent one. The trial point acts on the choice and closes the panel.</summary>
public sealed class UIGunTrialPanel : UITrialPanel
{
    private readonly UIGunTrialElement currentGun;
    private readonly UIGunTrialElement recommendGun;

    public UIGunTrialPanel(TrialService trials)
    {
        currentGun = new UIGunTrialElement(trials, isOwner: true) { Chosen = NoThanksOnClicked };
        recommendGun = new UIGunTrialElement(trials, isOwner: false) { Chosen = () => OnGunSelect(recommendGun!) };
        Content = Build("Common/TryNewWeapon", currentGun, recommendGun);
    }

    public Action<EquipmentEntity>? OnPickGun { get; set; }

    public void SetUp(EquipmentEntity own, EquipmentEntity lent)
    {
        currentGun.Init(own);
        recommendGun.Init(lent);
        Show();
    }

    public override void NoThanksOnClicked() => OnGunSelect(currentGun);

    private void OnGunSelect(UIGunTrialElement card) => Choose(CardDelay, () => OnPickGun?.Invoke(card.Gun!));
}
