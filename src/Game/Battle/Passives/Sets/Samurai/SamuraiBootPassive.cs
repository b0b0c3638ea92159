using Game.Core;

namespace Game.Battle;

/// <summary>Heals the wearer for each card that is picked.</summary>
public sealed class SamuraiBootPassive : SetPiecePassive
{
    private readonly TierValue healHp = new("[SamuraiBoot]Epic_HealHp", "[SamuraiBoot]Legendary_HealHp");

    /// <summary>Cards are picked while the wearer is hidden in the portal, so the heals are shown in the next room.</summary>
    private int unseenHealth;

    protected override void OnCreated() => Listen(EventKey.PickBuffDone, _ => Heal());

    protected override void OnEnabled() => Listen(EventKey.StageStart, ShowUnseen);

    private void Heal()
    {
        if (!IsAlive || !IsEpic)
            return;

        int amount = HealByShare(healHp.At(Rarity));
        if (!IsEnabled)
            unseenHealth += amount;
    }

    private void ShowUnseen()
    {
        if (unseenHealth > 0)
            GameObjectSpawner.Get<EffectAbstract>(ActorBase.HealEffect).Active(Caster.Position, $"+{unseenHealth}").SetParent(Caster.Object);
        unseenHealth = 0;
    }
}
