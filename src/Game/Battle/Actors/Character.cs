using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>An actor with a body: it stands somewhere, looks somewhere, is hit, dies and may come back.</summary>
public abstract class Character : ActorBase
{
    private const float WithoutDeathClip = 1;
    private const float ReviveSeconds = 0.8f;

    private readonly ValueConfigSearch reviveInvulnerableTime = new("Player_ReviveInvunerableTime");
    private Vector2 lookDirection;
    private Body? body;
    private ActorBase? lastDamageSource;
    private double hurtSoundTime = double.NegativeInfinity;

    /// <summary>Falls down when it dies.</summary>
    public bool ChangeDynamicWhenDie { get; init; } = true;

    public string VFX_Revive { get; init; } = "VFX_Revive";

    public string DeathEffect { get; init; } = "VFX_CharacterDead";

    /// <summary>The middle of the body. These points are children; without one it is the actor's own place.</summary>
    public SceneObject? MidTransform { get; set; }

    /// <inheritdoc cref="MidTransform"/>
    public SceneObject? FrontTransform { get; set; }

    /// <inheritdoc cref="MidTransform"/>
    public SceneObject? LookTransform { get; set; }

    /// <inheritdoc cref="MidTransform"/>
    public SceneObject? AimTransform { get; set; }

    /// <summary>Passives of weapons hang below it.</summary>
    public SceneObject WeaponHolder
    {
        get => field ?? Object;
        set;
    }

    public override bool IsThreat => true;

    public override bool CanFocusOn => IsAlive && !Locks.Targeting.IsHeld && Object.IsActiveInScene && IsTrackable;

    public bool IsStun => StatusEngine.HasStatus<StunStatus>();

    public bool IsKnockBack => StatusEngine.HasStatus<KnockBackStatus>();

    /// <summary>How strongly a body falls when it is dead.</summary>
    protected virtual float DeadGravity => 6;

    /// <summary>Played when the character dies.</summary>
    protected virtual Feedback? DeathFeedback => null;

    public override SceneObject GetTransform() => Object;

    public override SceneObject GetMidTransform() => MidTransform ?? Object;

    /// <summary>The point from which a walker probes for walls and edges.</summary>
    public SceneObject GetFrontTransform() => FrontTransform ?? GetMidTransform();

    public override SceneObject GetLookTransform() => LookTransform ?? GetMidTransform();

    public override SceneObject GetAimTransform() => AimTransform ?? GetMidTransform();

    public override Body GetBody() => body ??= Get<Body>();

    public override Vector2 GetPosition() => Position;

    public override Vector2 GetDamagePosition() => GetMidPos();

    public override int GetFacingDirection() => Object.FacesLeft ? -1 : 1;

    /// <summary>Has no effect while the actor looks at a target.</summary>
    public override void SetFacing(float direction)
    {
        if (lookDirection == Vector2.Zero)
            Object.FacesLeft = direction <= 0;
    }

    public override void SetFacing(ActorBase? target)
    {
        if (target != null)
            SetFacing(target.Position.X - Position.X);
    }

    /// <summary>Sets the direction of the target; zero makes the actor face its moving direction.</summary>
    public void SetLookDirection(float x, float y) => lookDirection = new Vector2(x, y);

    /// <summary>Whether the actor looks at a target.</summary>
    public bool IsLooking => lookDirection != Vector2.Zero;

    public override Vector2 GetLookDirection()
    {
        if (IsLooking)
            return lookDirection;

        return MoveHandler?.LastMove.Unit() ?? Vector2.Zero;
    }

    public virtual void OnVisible(bool isVisible) => PropertyHandler.AddProperty(EActorProperty.Visible, isVisible ? 1 : 0);

    /// <summary>Prepares the actor for battle with these stats. It can be hurt only after the caller has made it vulnerable.</summary>
    public void SetUp(IStatGroup baseStat)
    {
        IsReady = false;
        Stats = baseStat;
        HealthHandler?.Release();
        HealthHandler = NewHealth();
        SetUp();
        RaiseUpdated();
        SetFacing(-1);
    }

    /// <summary>Applies other stats and the weapons of the present loadout. Health, position and statuses stay as they are.</summary>
    public void ChangeGunSetUp(IStatGroup baseStat)
    {
        IsReady = false;
        Stats = baseStat;
        Stats.CalculateStats();
        HealthHandler ??= NewHealth();
        HealthHandler.SetActor(this);
        WeaponHandler?.SetUp(this);
        MoveHandler?.ReadStats();
        IsReady = true;
        RaiseUpdated();
    }

    public override bool GetHit(DamageSource damageSource, IDamageDealer? dealer)
    {
        if (StatusEngine.HasStatus<ImmuneStatus>())
        {
            Messenger.Broadcast(EventKey.ImmuneAttack, damageSource.Attacker, this);
            return false;
        }

        if (DamageHandler.GetHit(dealer, damageSource, out DamageSource dealt) != EHitResult.Success)
            return false;

        lastDamageSource = dealt.Attacker ?? lastDamageSource;
        RaiseGetHit(dealt, dealer);
        Messenger.Broadcast(EventKey.GetHit, dealt, dealer);
        ReactToHit(dealt);
        return true;
    }

    /// <summary>Kills the actor. The death is announced a few steps later.</summary>
    public virtual void Dead()
    {
        if (IsDead)
            return;

        Machine.ChangeState<ActorDeadState>();
        IsDead = true;
        BehaviourTree?.IsOn = false;

        // Skills end first, so that the undos of their steps have put the actor back in its place.
        StopSkills();
        PlayDeadEffect();
        PlayDeadSFX();
        if (ChangeDynamicWhenDie)
        {
            Locks.SetBodyKind(BodyKind.Dynamic);
            GetBody().GravityFactor = DeadGravity;
        }

        AnimationHandler?.ClearTracks();
        WeaponHandler?.Stop();
        MoveHandler?.Stop();
        AttackHandler?.Stop();
        AnimationHandler?.SetDead();
        RaiseUpdated();
        RaiseDeathLater(lastDamageSource);
        Run(LeaveWhenShown());
        DeathFeedback?.Play();
    }

    /// <summary>Called when the death has been shown.</summary>
    public virtual void OnDead()
    {
        WeaponHandler?.Destroy();
        BehaviourHandler?.Destroy();
        SetActive(false);
        OnReviveEvent();
    }

    public override async Task Revive(Vector2 spawnPosition)
    {
        GetBody().Velocity = Vector2.Zero;
        IsVulnerable = false;
        IsDead = false;
        PropertyHandler.AddProperty(EActorProperty.Stun, 0);
        HealthHandler?.SetActor(this);
        HealthHandler?.RestoreHealth();
        SetPosition(spawnPosition);
        SetActive(true);
        AnimationHandler?.ClearTracks();
        AnimationHandler?.SetIdle();
        RaiseUpdated();
        GameObjectSpawner.Get<EffectAbstract>(VFX_Revive).Active(spawnPosition);
        BehaviourHandler?.SetUp(this);

        await Wait(ReviveSeconds);
        Messenger.Broadcast(EventKey.ActorSpawn, this, true, -1);
        AttackHandler?.Active();
        StartBehaviours();

        await Wait(reviveInvulnerableTime.FloatValue);
        IsVulnerable = true;
    }

    public void PlayOneOf(IReadOnlyList<string> sounds)
    {
        if (sounds.Count > 0)
            SoundHandler?.PlayOneShot(Sounds.Find(Dice.Pick(sounds)), 1);
    }

    /// <summary>Plays one of the sounds in a share of the hits, and never two within the pause.</summary>
    protected void PlayHurt(IReadOnlyList<string>? sounds, float pause = 0.25f, float share = 0.1f)
    {
        if (sounds == null || Clock.Now - hurtSoundTime <= pause || !Dice.Chance(share))
            return;

        hurtSoundTime = Clock.Now;
        PlayOneOf(sounds);
    }

    /// <summary>The part of the set-up that differs between classes.</summary>
    protected virtual void SetUp()
    {
        PropertyHandler.ClearAll();
        PrepareBehaviours();
        WeaponHandler?.SetUp(this);
        BehaviourHandler?.SetUp(this);
        AttackHandler?.SetUp(this);
        MoveHandler?.SetUp(this);
        AnimationHandler?.SetUp(this);
        AnimationHandler?.SetIdle();
    }

    protected virtual void ReactToHit(DamageSource hit)
    {
    }

    protected virtual void PlayDeadEffect() => GameObjectSpawner.Get<EffectAbstract>(DeathEffect).Active(GetMidPos());

    protected virtual void PlayDeadSFX()
    {
        if (SoundData != null && Dice.Value > 0.7f)
            PlayOneOf(SoundData.DieSFXs);
    }

    /// <summary>Decides whether the actor comes back to life. <see cref="ActorBase.OnRevive"/> reports the decision.</summary>
    protected virtual void OnReviveEvent() => DecideRevive(GetStatValue(StatKey.Revive) > 0);

    /// <summary>Announces the decision and, if it is yes, revives the character where it fell.</summary>
    protected void DecideRevive(bool revives)
    {
        RaiseRevive(revives);
        if (revives)
            Run(Revive(Position));
    }

    private CharacterHealthHandler NewHealth()
    {
        CharacterHealthHandler health = new((int)GetStatValue(StatKey.Hp), 0);
        health.SetActor(this);
        health.OnHealthDepleted += Dead;
        return health;
    }

    private async Task LeaveWhenShown()
    {
        if (AnimationHandler?.Death is { } clip)
            await Until(() => clip.IsDone);
        else
            await Wait(WithoutDeathClip);

        // The character may have been revived by something else meanwhile.
        if (IsDead)
            OnDead();
    }
}
