using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// What a gun fires. At the start of each flight cards and passives may change its speed and what it can do; then a mover
/// takes over, and impact handlers turn what it touches into hits. Switching it off returns it to its pool.
/// </summary>
public abstract class BulletBase : Component, IOnVisible, IDamageDealer, IDamage
{
    private readonly ModifierSource speed = new(0f);
    private readonly ModifierSource piercing = new(0f);
    private readonly ModifierSource bounce = new(0f);
    private readonly ModifierSource tracking = new(0f);
    private readonly ModifierSource ricochet = new(0f);
    private readonly List<IImpact> impactHandlers = [];

    private Vector2 defaultScale;
    private (int Piercing, int Bounce, int Ricochet, float Tracking) defaults;
    private IMove? moveHandler;
    private Graphic? picture;
    private ActorBase? shooter;
    private SceneObject? target;
    private Vector2 direction;
    private double launch;
    private double lastUnseen;
    private bool isLaunched;
    private bool wasSeen;

    /// <summary>A thrown weapon has come back to who threw it.</summary>
    public static event Action<BulletBase, ActorBase?> OnBulletDeactivate
    {
        add => Host.Current.GetOrAdd<ReturnedBullets>().Told += value;
        remove => Host.Current.GetOrAdd<ReturnedBullets>().Told -= value;
    }

    /// <summary>Units a second. Who shoots sets it before each flight.</summary>
    public float Velocity { get; set; } = 10;

    /// <summary>One that never comes into sight ends after so many seconds.</summary>
    public float UnseenSeconds { get; init; } = 0.5f;

    /// <summary>A factor of the template's own size.</summary>
    public float Size { get; set; } = 1;

    /// <summary>How many it flies through.</summary>
    public int MaxPiercing { get; set; } = 1;

    /// <summary>How many walls throw it back.</summary>
    public int MaxBounce { get; set; }

    /// <summary>How often it turns to somebody else.</summary>
    public int MaxRicochet { get; set; }

    /// <summary>How quickly it turns after its target; 0 flies straight.</summary>
    public float TrackingBulletLevel { get; set; }

    /// <summary>Ends at a target when nothing lets it fly on.</summary>
    public bool DestroyOnImpact { get; set; } = true;

    /// <summary>Ends at a wall that does not throw it back.</summary>
    public bool DestroyOnImpactGround { get; set; } = true;

    public int CurrentPiercing { get; set; }

    public int CurrentBounce { get; set; }

    public int CurrentRicochet { get; set; }

    /// <summary>There is somebody to whom it can turn.</summary>
    public bool CanRicochet { get; set; }

    public WeaponBase? WeaponBase { get; private set; }

    /// <summary>New with each flight, so that it also tells one flight from the next.</summary>
    public Stat DmgStat { get; set; } = new();

    /// <summary>Who shot; he stays it when his gun is gone. Setting it changes nothing.</summary>
    public ActorBase? Caster
    {
        get => shooter;
        set { }
    }

    public IMove MoveHandler => moveHandler ??= Get<IMove>();

    public IReadOnlyList<IImpact> ImpactHandlers => impactHandlers;

    public SceneObject GetTransform() => Object;

    public Vector2 GetDamagePosition() => Position;

    /// <summary>Begins a flight.</summary>
    /// <param name="offset">How far above its start it begins, seen along its way.</param>
    /// <param name="delay">Seconds for which it waits in its place.</param>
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

        (this.direction, this.target) = (direction, target);
        launch = Clock.Now + delay;
        lastUnseen = launch + UnseenSeconds;
        isLaunched = wasSeen = false;
        Object.SetActive(true);

        for (int i = 0; i < impactHandlers.Count; i++)
            impactHandlers[i].SetUp(this);
    }

    public virtual void OnVisible(bool isVisible)
    {
        if (!isVisible)
            Object.SetActive(false);
    }

    protected override void OnCreated()
    {
        defaultScale = Object.LocalScale;
        defaults = (MaxPiercing, MaxBounce, MaxRicochet, TrackingBulletLevel);
        moveHandler = Find<IMove>();
        picture = Object.FindBelow<Graphic>();
        Object.FindAll(impactHandlers);
    }

    protected override void OnFixedUpdate(float step)
    {
        if (!isLaunched && Clock.Now >= launch)
        {
            isLaunched = true;
            MoveHandler.Move(new Stat(Velocity), direction);
            MoveHandler.TrackTarget(TrackingBulletLevel, target);
        }

        if (picture is not { IsVisible: false })
            wasSeen = true;
        else if (wasSeen || Clock.Now > lastUnseen)
            OnVisible(false);
    }

    /// <summary>It is back with who threw it.</summary>
    protected void TellReturn() => Host.Current.GetOrAdd<ReturnedBullets>().Tell(this, shooter);

    /// <summary>Lets listeners change the flight. What they bring to exactly 0 stays as it was.</summary>
    private void Offer(ActorBase shooter)
    {
        ShotModifiers modifiers = new(
            Offered(speed, Velocity),
            Offered(piercing, defaults.Piercing),
            Offered(bounce, defaults.Bounce),
            Offered(tracking, defaults.Tracking),
            Offered(ricochet, defaults.Ricochet));
        Messenger.Broadcast(EventKey.PreFire, shooter, this, modifiers);

        Velocity = speed.Value != 0 ? speed.Value : Velocity;
        TrackingBulletLevel = tracking.Value != 0 ? tracking.Value : defaults.Tracking;
        MaxPiercing = Count(piercing, defaults.Piercing);
        MaxBounce = Count(bounce, defaults.Bounce);
        MaxRicochet = Count(ricochet, defaults.Ricochet);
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
        public event Action<BulletBase, ActorBase?>? Told;

        public void Tell(BulletBase bullet, ActorBase? shooter) => Listeners.Call(Told, bullet, shooter);
    }
}
