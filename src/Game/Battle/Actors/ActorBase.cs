using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>
/// Anything that fights or can be broken: heroes, drones, enemies, crates. It owns its stats, health and flags, and in each
/// fixed step it updates its parts in a fixed order.
/// </summary>
public abstract partial class ActorBase : ObjectBase, ITarget, IDamageDealer
{
    public const string QuickHealEffect = "VFX_BuffHeal";
    public const string HealEffect = "VFX_Player_HealDrone";

    /// <summary>Raised for every death in the battle, with the dead actor and its attacker.</summary>
    public static event Action<ActorBase, ActorBase?> OnDie
    {
        add => Deaths.Died += value;
        remove => Deaths.Died -= value;
    }

    /// <summary>Raised once the death has been shown; true if the actor comes back to life.</summary>
    public event Action<bool>? OnRevive;

    /// <summary>Raised when something that bars or the display show about this actor has changed.</summary>
    public event Action<ActorBase>? OnUpdated;

    public event Action? OnActorDie;

    public event Action<ActorBase>? OnSelfDie;

    /// <summary>Raised when a hit has landed, with the copy that was dealt and the object that delivered it.</summary>
    public event Action<DamageSource, IDamageDealer?>? OnGetHit;

    /// <summary>Where the health bar hangs; the actor's own place if it has none.</summary>
    public SceneObject? HealthBarPlace { get; set; }

    public bool IsUseHealBar { get; init; } = true;

    /// <summary>Gives an actor with the tag <see cref="ETag.Boss"/> the bar of its character type.</summary>
    public bool HasOrdinaryBar { get; init; }

    public CharacterSoundData? SoundData { get; init; }

    public IStatGroup Stats { get; set; } = new NullStatGroup();

    public HealthHandler? HealthHandler { get; set; }

    /// <summary>
    /// Whether the actor's parts are updated: after <see cref="StartBehaviours"/>, unless <see cref="ActorLocks.Activity"/>
    /// is held.
    /// </summary>
    public bool IsActivated
    {
        get => field && !Locks.Activity.IsHeld;
        protected set;
    }

    /// <summary>False until the actor is set up, and while its set-up is being changed.</summary>
    public bool IsReady { get; protected set; }

    public bool IsSilent { get; set; }

    /// <summary>The actor that summoned this one.</summary>
    public ActorBase? ActorSpawner { get; set; }

    public bool IsDead
    {
        get => PropertyHandler.GetProperty(EActorProperty.Dead, 0) == 1;
        protected set => PropertyHandler.AddProperty(EActorProperty.Dead, value ? 1 : 0);
    }

    /// <summary>Only a vulnerable actor can be hurt. Setting an actor up clears the flag; <see cref="Actors"/> sets it.</summary>
    public bool IsVulnerable
    {
        get => PropertyHandler.GetProperty(EActorProperty.Vulnerable, 0) != 0;
        set => PropertyHandler.AddProperty(EActorProperty.Vulnerable, value ? 1 : 0);
    }

    /// <summary>False hides the actor from target searches.</summary>
    public bool IsTrackable
    {
        get => PropertyHandler.GetProperty(EActorProperty.Trackable, 1) == 1;
        set => PropertyHandler.AddProperty(EActorProperty.Trackable, value ? 1 : 0);
    }

    /// <summary>The percentage of its usual weight with which the hero falls; 0 for the usual weight.</summary>
    public int FallDrag
    {
        get => PropertyHandler.GetProperty(EActorProperty.FallDrag, 0);
        set => PropertyHandler.AddProperty(EActorProperty.FallDrag, value);
    }

    public bool IsTrappedBySpiderWeb
    {
        get => PropertyHandler.GetProperty(EActorProperty.IsTrappedBySpiderWeb, 0) != 0;
        set => PropertyHandler.AddProperty(EActorProperty.IsTrappedBySpiderWeb, value ? 1 : 0);
    }

    /// <summary>The remaining share of the actor's health, from 0 to 1.</summary>
    public float HealPercent => HealthHandler?.GetPercentHealth() ?? 0;

    /// <summary>Neither a boss nor a mini-boss nor an elite.</summary>
    public bool IsOrdinaryEnemy => !Tagger.HasTag(ETag.Boss) && !Tagger.HasTag(ETag.MiniBoss) && !Tagger.HasTag(ETag.Elite);

    public abstract bool IsThreat { get; }

    public abstract bool CanFocusOn { get; }

    private static ActorDeaths Deaths => Host.Current.GetOrAdd<ActorDeaths>();

    /// <summary>1 when the actor faces right, -1 when it faces left.</summary>
    public abstract int GetFacingDirection();

    public abstract void SetFacing(float direction);

    public abstract void SetFacing(ActorBase? target);

    /// <summary>The direction in which the actor aims; zero without a target.</summary>
    public abstract Vector2 GetLookDirection();

    public abstract SceneObject GetLookTransform();

    public abstract SceneObject GetMidTransform();

    public abstract SceneObject GetAimTransform();

    public abstract SceneObject GetTransform();

    public abstract Body GetBody();

    public abstract Vector2 GetPosition();

    public abstract Vector2 GetDamagePosition();

    public abstract ECharacterType GetCharacterType();

    public abstract bool GetHit(DamageSource damageSource, IDamageDealer? dealer);

    public abstract Task Revive(Vector2 spawnPosition);

    public virtual Vector2 GetMidPos() => GetMidTransform().Position;

    public float GetHealthPoint() => HealthHandler?.GetHealth() ?? 0;

    public virtual void HighLight(bool active)
    {
    }

    public float GetStatValue(StatKey stat) => Stats.GetValue(stat);

    public void SetBaseStat(StatKey stat, float value)
    {
        Stats.SetBaseValue(stat, value);
        Stats.GetStat(stat)?.InvokeListeners();
    }

    public void SetPosition(Vector2 position) => GetTransform().Teleport(position);

    /// <summary>Shows or hides the whole actor, and its bar with it.</summary>
    public void SetActive(bool active)
    {
        Object.SetActive(active);
        HealthHandler?.RaiseUpdate();
    }

    public ITarget? FindClosestTarget() => Sensor?.CurrentTarget;

    /// <summary>Looks up the actor's parts again. They are updated only after <see cref="StartBehaviours"/>.</summary>
    public virtual void PrepareBehaviours()
    {
        FindEngines();
        BuffHandler.Initialize(this);
        StatusEngine.Initialize(this);
        DamageCalculator.Initialize();
        Machine.Initialize(this);
        Input.Initialize();
        SkillEngine.Initialize(this);
        PassiveEngine.Initialize(this);

        BehaviourTree?.IsOn = false;
        OnActorDie -= StopActing;
        OnActorDie += StopActing;

        IsActivated = false;
        IsReady = true;
    }

    public virtual void StartBehaviours()
    {
        IsActivated = true;
        BehaviourTree?.IsOn = true;
        BehaviourHandler?.StartBehaviours();
    }

    /// <param name="health">The health to restore.</param>
    /// <param name="quickEffect">Shows a small effect instead of the large one.</param>
    /// <param name="effectId">The address of an effect to show instead.</param>
    public virtual void Heal(float health, bool quickEffect = false, string effectId = "")
    {
        if (HealthHandler is { } handler && handler.GetHealth() >= handler.Ceiling)
            return;

        HealthHandler?.AddHealth(health);
        RaiseUpdated();
        if (!Object.IsActiveInScene)
            return;

        string address = effectId != "" ? effectId : quickEffect ? QuickHealEffect : HealEffect;
        GameObjectSpawner.Get<EffectAbstract>(address).Active(GetPosition(), $"+{(int)health}").SetParent(GetTransform());
    }

    /// <summary>Removes the actor at once, without showing its death. The battle is notified.</summary>
    public void DeadForce()
    {
        Deaths.RaiseNow(this, GameController.Instance?.GetMainActor());
        Object.SetActive(false);
    }

    protected override void OnFixedUpdate(float step)
    {
        // An actor that dies before it has started, or while it is paused, still enters its dead state.
        if (!IsActivated && !IsDead)
            return;

        Machine.Ticks();
        if (IsDead)
        {
            if (!Machine.IsCurrentState<ActorDeadState>(allowBaseType: true))
                Machine.ChangeState<ActorDeadState>();
            return;
        }

        SkillEngine.Ticks();
        Input.Ticks();
        PassiveEngine.Ticks();
        StatusEngine.Tick(step);
        BuffHandler.Ticks();
    }

    protected override void OnLateUpdate(float delta)
    {
        if (IsActivated && !IsDead)
            StatusEngine.LateTick(delta);
    }

    protected override void OnDisabled() => StopSkills();

    protected override void OnDestroyed()
    {
        WeaponHandler?.Destroy();
        BehaviourHandler?.Destroy();
        HealthHandler?.Release();
    }

    /// <summary>The actor leaves play: its casts end, and so does what earlier casts left running.</summary>
    protected void StopSkills()
    {
        SkillEngine.CancelAllSkill();
        SkillWork.Stop();
    }

    protected void RaiseUpdated() => Listeners.Call(OnUpdated, this);

    protected void RaiseRevive(bool success) => Listeners.Call(OnRevive, success);

    protected void RaiseGetHit(DamageSource hit, IDamageDealer? dealer) => Listeners.Call(OnGetHit, hit, dealer);

    /// <summary>Notifies the listeners of all deaths first, then those of this actor.</summary>
    protected void RaiseDeathLater(ActorBase? attacker) => Deaths.RaiseLater(this, attacker, () =>
    {
        Listeners.Call(OnActorDie);
        Listeners.Call(OnSelfDie, this);
    });

    private void StopActing()
    {
        StatusEngine.ClearAllStatuses();
        BehaviourTree?.IsOn = false;
        SkillEngine.InterruptCurrentSkill();
    }
}
