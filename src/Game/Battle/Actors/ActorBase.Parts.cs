namespace Game.Battle;

/// <summary>The parts of an actor. A missing part is replaced by one that does nothing, so callers need no null checks.</summary>
public abstract partial class ActorBase
{
    private IBuffHandler? buffs;
    private IStatusEngine? statuses;
    private IDamageCalculator? calculator;
    private IFsm? machine;
    private IInputHandler? input;
    private ISkillEngine? skills;
    private IPassiveEngine? passives;
    private ITagger? tags;
    private ISharedEngine? shared;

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

    public IBuffHandler BuffHandler => buffs ??= new NullBuffHandler();

    public IStatusEngine StatusEngine => statuses ??= new NullStatusEngine();

    public IDamageCalculator DamageCalculator => calculator ??= new NullDamageCalculator();

    public IFsm Machine => machine ??= new NullFsm();

    public IInputHandler Input => input ??= new NullInput();

    public ISkillEngine SkillEngine => skills ??= new NullSkillEngine();

    public IPassiveEngine PassiveEngine => passives ??= new NullPassiveEngine();

    public ITagger Tagger => tags ??= Find<ITagger>() ?? new NullTagger();

    public ISharedEngine Shared => shared ??= new NullSharedEngine();

    private void FindEngines()
    {
        buffs = Find<IBuffHandler>();
        statuses = Find<IStatusEngine>();
        calculator = Find<IDamageCalculator>();
        machine = Find<IFsm>();
        input = Find<IInputHandler>();
        skills = Find<ISkillEngine>();
        passives = Find<IPassiveEngine>();
        tags = Find<ITagger>();
        shared = new ShareValueEngine();
    }
}
