using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>The player's hero.</summary>
public sealed class PlayerController : Character
{
    private GameController? controller;

    public required EHero Hero { get; init; }

    /// <summary>Set by <see cref="HeroOutfitter"/>; shadows copy it.</summary>
    public HeroOutfit? Outfit { get; set; }

    /// <summary>Played when the hero is hit, and when the hero dies.</summary>
    public Feedback? GetHitFeedBack { get; init; }

    /// <inheritdoc cref="GetHitFeedBack"/>
    public Feedback? DeadFeedback { get; init; }

    protected override Feedback? DeathFeedback => DeadFeedback;

    public override ECharacterType GetCharacterType() => ECharacterType.Player;

    public override void OnVisible(bool isVisible)
    {
    }

    public override void Dead()
    {
        if (IsDead)
            return;

        GameController.Instance?.OnMainPlayerFall();
        base.Dead();
        HeroFall.MakeRoom(this);
    }

    /// <summary>The fallen hero stays in sight until it is revived or the result covers it. It keeps its weapons.</summary>
    public override void OnDead()
    {
        BehaviourHandler?.Destroy();
        Undo(Locks.Targeting.Hold().Dispose);
        OnReviveEvent();
    }

    /// <summary>All parts of the hero start anew when it is shown again.</summary>
    public override Task Revive(Vector2 spawnPosition)
    {
        SetActive(false);
        return base.Revive(spawnPosition);
    }

    protected override void SetUp()
    {
        base.SetUp();
        Tagger.AddTag(ETag.Player);
        AddBuffHero();
        LeaveController();
        controller = GameController.Instance;
        if (controller != null)
            OnRevive += controller.OnMainPlayerReviveResult;
    }

    protected override void ReactToHit(DamageSource hit)
    {
        if (hit.IsHarmless)
            return;

        PlayHurt(SoundData?.HurtSFXs);
        GetHitFeedBack?.Play();
    }

    protected override void OnReviveEvent()
    {
        if (GetStatValue(StatKey.Revive) > 0)
            base.OnReviveEvent();
        else if (GameController.Instance?.OfferRevive(DecideRevive) != true)
            RaiseRevive(false);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        LeaveController();
    }

    /// <summary>Gives the hero its passive.</summary>
    private void AddBuffHero()
    {
        EBuff passive = HeroPassives.Of(Hero);
        if (!BuffHandler.HasBuff(passive))
            BuffHandler.Cast(passive, save: false);
    }

    private void LeaveController()
    {
        if (controller != null)
            OnRevive -= controller.OnMainPlayerReviveResult;
        controller = null;
    }
}
