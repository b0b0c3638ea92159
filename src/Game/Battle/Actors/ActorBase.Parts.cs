/*
 * Finds an actor's parts on first use and keeps them. The nullable ones still need a null check by
 * the caller, while the engines fall back to null objects. PrepareBehaviours calls FindEngines
 * before it initialises the engines, so each preparation looks those up afresh; the other parts
 * stay as first found.
 */
namespace Game.Battle;

/// <summary>The parts of an actor. A missing part is replaced by one that does nothing, so callers need no null checks.</summary>
public abstract partial class ActorBase
{
    private IBuffHandler? buff;
    private IStatusEngine? status;
    private IDamageCalculator? damageCalculator;
    private IFsm? fsm;
    private IInputHandler? inputHandler;
    private ISkillEngine? skillEngine;
    private IPassiveEngine? passiveEngine;
    private ITagger? tagger;
    private ISharedEngine? sharedEngine;

    /// <summary>
    /// A failed search is not remembered: the field stays null, so the next read searches again and
    /// can find a part added later.
    /// </summary>
    public MoveHandler? MoveHandler => field ??= Find<MoveHandler>();

    public AttackHandler? AttackHandler => field ??= Find<AttackHandler>();

    public AnimationHandler? AnimationHandler => field ??= Find<AnimationHandler>();

    public DetectTargetHandler? Sensor => field ??= Find<DetectTargetHandler>();

    public BehaviourTree? BehaviourTree => field ??= Find<BehaviourTree>();

    public WeaponHandler? WeaponHandler => field ??= Object.FindBelow<WeaponHandler>(withInactive: true);

    public Core.ObjectSoundHandler? SoundHandler => field ??= Object.FindBelow<Core.ObjectSoundHandler>();

    public ActorBehaviourHandler? BehaviourHandler => field ??= Object.FindBelow<ActorBehaviourHandler>();

    public ActorPropertyHandler PropertyHandler => field ??= new ActorPropertyHandler();

    public ActorLocks Locks => field ??= new ActorLocks(this);

    public CasterWork SkillWork => field ??= new CasterWork(this);

    public ArmorHandler ArmorHandler => field ??= new ArmorHandler();

    /// <summary>Made on the first hit if the template gives none.</summary>
    public IDamageHandler DamageHandler => field ??= Find<IDamageHandler>() ?? Object.Add(new DamageHandler());

    /// <summary>
    /// Read before FindEngines, this stores the null object, which then stays until FindEngines
    /// overwrites the field.
    /// </summary>
    public IBuffHandler BuffHandler => buff ??= new NullBuffHandler();

    public IStatusEngine StatusEngine => status ??= new NullStatusEngine();

    public IDamageCalculator DamageCalculator => damageCalculator ??= new NullDamageCalculator();

    public IFsm Machine => fsm ??= new NullFsm();

    public IInputHandler Input => inputHandler ??= new NullInput();

    public ISkillEngine SkillEngine => skillEngine ??= new NullSkillEngine();

    public IPassiveEngine PassiveEngine => passiveEngine ??= new NullPassiveEngine();

    /// <summary>
    /// Searches by itself, so tags can be read before FindEngines has run.
    /// </summary>
    public ITagger Tagger => tagger ??= Find<ITagger>() ?? new NullTagger();

    public ISharedEngine Shared => sharedEngine ??= new NullSharedEngine();

    /// <summary>
    /// Overwrites without a check: an engine that is not found becomes null, and its property
    /// creates the null object on the next read.
    /// </summary>
    private void FindEngines()
    {
        buff = Find<IBuffHandler>();
        status = Find<IStatusEngine>();
        damageCalculator = Find<IDamageCalculator>();
        fsm = Find<IFsm>();
        inputHandler = Find<IInputHandler>();
        skillEngine = Find<ISkillEngine>();
        passiveEngine = Find<IPassiveEngine>();
        tagger = Find<ITagger>();
        // Created anew, so values shared before this call are gone from Shared.
        sharedEngine = new ShareValueEngine();
    }
}
