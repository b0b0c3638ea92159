using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// A bullet. At the start of each flight cards and passives may change its speed and abilities; then a mover moves it, and
/// impact handlers turn its contacts into hits. Deactivating it returns it to its pool.
/// </summary>
public abstract class BulletBase : Component, IOnVisible, IDamageDealer, IDamage
{
    private readonly ModifierSource speed = new(0f);
    private readonly ModifierSource piercing = new(0f);
    private readonly ModifierSource bounce = new(0f);
    private readonly ModifierSource tracking = new(0f);
    private readonly ModifierSource ricochet = new(0f);
    private readonly Stat flightSpeed = new();
    private readonly List<IImpact> impactHandlers = [];

    private Vector2 defaultScale;
    private int defaultMaxPiercing;
    private int defaultMaxBounce;
    private int defaultMaxRicochet;
    private float defaultTrackingLevel;
    private IMove? moveHandler;
    private Graphic? picture;
    private ActorBase? shooter;
    private SceneObject? target;
    private double launch;
    private double lastUnseen;
    private bool isLaunched;
    private bool wasSeen;

    /// <summary>Raised when a thrown weapon has returned to its shooter.</summary>
    public static event Action<BulletBase, ActorBase?> OnBulletDeactivate
    {
        add => Host.Current.GetOrAdd<ReturnedBullets>().Returned += value;
        remove => Host.Current.GetOrAdd<ReturnedBullets>().Returned -= value;
    }

    /// <summary>Units per second. The shooter sets it before each flight.</summary>
    public float Velocity { get; set; } = 10;

    /// <summary>Seconds after which a bullet that was never on the screen ends.</summary>
    public float UnseenSeconds { get; init; } = 0.5f;

    /// <summary>The factor of the template's scale.</summary>
    public float Size { get; set; } = 1;

    /// <summary>The number of targets that it flies through.</summary>
    public int MaxPiercing { get; set; } = 1;

    /// <summary>The number of walls that it bounces off.</summary>
    public int MaxBounce { get; set; }

    /// <summary>The number of times that it flies on to another target.</summary>
    public int MaxRicochet { get; set; }

    /// <summary>The homing rate; 0 flies straight.</summary>
    public float TrackingBulletLevel { get; set; }

    /// <summary>Ends the flight at a target, unless the bullet pierces or ricochets.</summary>
    public bool DestroyOnImpact { get; set; } = true;

    /// <summary>Ends the flight at a wall, unless the bullet bounces.</summary>
    public bool DestroyOnImpactGround { get; set; } = true;

    public int CurrentPiercing { get; set; }

    public int CurrentBounce { get; set; }

    public int CurrentRicochet { get; set; }

    /// <summary>Whether there is another target to fly on to.</summary>
    public bool CanRicochet { get; set; }

    public WeaponBase? WeaponBase { get; private set; }

    /// <summary>A new instance for each flight, so it also identifies the flight.</summary>
    public Stat DmgStat { get; set; } = new();

    /// <summary>The shooter, also after the gun is gone. The setter does nothing.</summary>
    public ActorBase? Caster
    {
        get => shooter;
        set { }
    }

    public IMove MoveHandler => moveHandler ??= Get<IMove>();

    public IReadOnlyList<IImpact> ImpactHandlers => impactHandlers;

    public SceneObject GetTransform() => Object;

    public Vector2 GetDamagePosition() => Position;

    /// <summary>Starts a flight.</summary>
    /// <param name="offset">Units by which the start is moved upwards, relative to the direction of flight.</param>
    /// <param name="delay">Seconds before the bullet starts to move.</param>
    public virtual void SetUp(WeaponBase? weaponBase, Vector2 triggerPos, Vector2 direction, float offset, SceneObject? target, float delay)
    {
        if (weaponBase == null)
            return;

        WeaponBase = weaponBase;
        shooter = weaponBase.Character;
        DmgStat = new Stat(weaponBase.GetDamage());
        (CurrentPiercing, CurrentBounce, CurrentRicochet) = (0, 0, 0);

        Object.LocalScale = defaultScale * Size;
        Object.Forward = direction;
        Object.Teleport(triggerPos + Object.Up * offset);
        Offer(shooter);

        // A contact may turn the bullet before it starts to move.
        MoveHandler.SetDirection(direction);
        this.target = target;
        launch = Clock.Now + delay;
        lastUnseen = launch + UnseenSeconds;
        isLaunched = wasSeen = false;
        Object.SetActive(true);

        for (int i = 0; i < impactHandlers.Count; i++)
            impactHandlers[i].SetUp(this);
    }

    /// <summary>Sends the bullet on to another target, which it homes in on from now on.</summary>
    public void TurnTo(ITarget next)
    {
        target = next.GetMidTransform();
        MoveHandler.SetDirection((next.GetMidPos() - Position).Unit());
        MoveHandler.TrackTarget(TrackingBulletLevel, target);
    }

    public virtual void OnVisible(bool isVisible)
    {
        if (!isVisible)
            Object.SetActive(false);
    }

    protected override void OnCreated()
    {
        defaultScale = Object.LocalScale;
        (defaultMaxPiercing, defaultMaxBounce, defaultMaxRicochet) = (MaxPiercing, MaxBounce, MaxRicochet);
        defaultTrackingLevel = TrackingBulletLevel;
        moveHandler = Find<IMove>();
        picture = Object.FindBelow<Graphic>();
        Object.FindAll(impactHandlers);
    }

    protected override void OnFixedUpdate(float step)
    {
        if (!isLaunched && Clock.Now >= launch)
        {
            isLaunched = true;
            flightSpeed.BaseValue = Velocity;
            MoveHandler.Move(flightSpeed, MoveHandler.GetDirection());
            MoveHandler.TrackTarget(TrackingBulletLevel, target);
        }

        if (picture is not { IsVisible: false })
            wasSeen = true;
        else if (wasSeen || Clock.Now > lastUnseen)
            OnVisible(false);
    }

    /// <summary>Raises <see cref="OnBulletDeactivate"/>.</summary>
    protected void RaiseReturned() => Host.Current.GetOrAdd<ReturnedBullets>().Raise(this, shooter);

    /// <summary>Lets listeners modify the flight. A value that they modify to exactly 0 is ignored.</summary>
    private void Offer(ActorBase shooter)
    {
        ShotModifiers modifiers = new(
            Offered(speed, Velocity),
            Offered(piercing, defaultMaxPiercing),
            Offered(bounce, defaultMaxBounce),
            Offered(tracking, defaultTrackingLevel),
            Offered(ricochet, defaultMaxRicochet));
        Messenger.Broadcast(EventKey.PreFire, shooter, this, modifiers);

        Velocity = speed.Value != 0 ? speed.Value : Velocity;
        TrackingBulletLevel = tracking.Value != 0 ? tracking.Value : defaultTrackingLevel;
        MaxPiercing = Count(piercing, defaultMaxPiercing);
        MaxBounce = Count(bounce, defaultMaxBounce);
        MaxRicochet = Count(ricochet, defaultMaxRicochet);
        CanRicochet = MaxRicochet > 0;

        static ModifierSource Offered(ModifierSource source, float value)
        {
            source.Stat.ClearModifiers();
            source.Value = value;
            return source;
        }

        static int Count(ModifierSource source, int before) => (int)source.Value is not 0 and int count ? count : before;
    }

    private sealed class ReturnedBullets
    {
        public event Action<BulletBase, ActorBase?>? Returned;

        public void Raise(BulletBase bullet, ActorBase? shooter) => Listeners.Call(Returned, bullet, shooter);
    }
}
