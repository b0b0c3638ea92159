using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// What a skill, a card or a gun places in the battle besides bullets: shots, beams, areas. Whoever spawns one tells it its
/// caster and all its numbers first, and plays it last.
/// </summary>
public abstract class CharacterObjectBase : ObjectBase, IDamageDealer
{
    private readonly List<IUpdate> listUpdateParallel = [];
    private IMove? movement;
    private IRotate? rotate;
    private IAnimationHandler? animation;
    private ISkillEngine? skill;
    private bool isPlaying;

    /// <summary>Before anything of it moves.</summary>
    public event Action? OnBeforePlay;

    /// <summary>Called once, when it goes; who wants to hear it again subscribes again.</summary>
    public event Action<CharacterObjectBase>? OnBeforeDestroy;

    /// <summary>On whose behalf it acts.</summary>
    public virtual ActorBase? Caster { get; set; }

    public IMove Movement => movement ??= new NullMoveBullet();

    public IRotate Rotate => rotate ??= new NullRotate();

    public IAnimationHandler Animation => animation ??= new NullAnimationHandler();

    public ISkillEngine SkillEngine => skill ??= new NullSkillEngine();

    public SceneObject GetTransform() => Object;

    public virtual Vector2 GetDamagePosition() => Position;

    public void SetSize(float size) => Object.LocalScale = new Vector2(size);

    public void SetSize(Vector2 size) => Object.LocalScale = size;

    public virtual void SetCaster(ActorBase? caster)
    {
        Caster = caster;
        InitForce();
    }

    /// <summary>Sets out, or begins anew.</summary>
    public virtual void Play()
    {
        Object.SetActive(true);
        InitForce();
        RaiseBeforePlay();
        Rotate.Play();
        Movement.Move();
        foreach (IUpdate part in listUpdateParallel)
            part.OnInit();
        isPlaying = true;
    }

    /// <summary>Lets its parts begin a new flight from where it is, as they do when it is played.</summary>
    public void RaiseBeforePlay() => Listeners.Call(OnBeforePlay);

    public virtual void Stop() => SkillEngine.InterruptCurrentSkill();

    protected override void OnCreated() => Bind();

    protected override void OnFixedUpdate(float step)
    {
        if (!isPlaying)
            return;

        SkillEngine.Ticks();
        for (int i = 0; i < listUpdateParallel.Count; i++)
            listUpdateParallel[i].OnUpdate();
    }

    protected override void OnDisabled()
    {
        Stop();
        isPlaying = false;
        Action<CharacterObjectBase>? told = OnBeforeDestroy;
        OnBeforeDestroy = null;
        Listeners.Call(told, this);
    }

    private void Bind()
    {
        movement = Find<IMove>() ?? movement;
        rotate = Find<IRotate>() ?? rotate;
        animation = Find<IAnimationHandler>() ?? animation;
        skill = Find<ISkillEngine>() ?? skill;
    }

    private void InitForce()
    {
        Bind();
        if (Caster != null)
            SkillEngine.Initialize(Caster);
        listUpdateParallel.Clear();
        Object.FindAllBelow(listUpdateParallel);
    }
}

/// <summary>An object of a skill that hurts whom its hit trigger reports.</summary>
public abstract class CharacterDamageObject : CharacterObjectBase, IDamage
{
    /// <summary>The damage of one hit. Hits share it, so that changing it counts at once.</summary>
    public virtual Stat DmgStat { get; set; } = new();

    protected InvokeHitByTrigger Hit => field ??= Get<InvokeHitByTrigger>();

    /// <summary>Delivers one hit in the name of its caster.</summary>
    protected void Deal(ITarget target, EDamageSource kind) => target.GetHit(new DamageSource
    {
        Attacker = Caster,
        Defender = target as ActorBase,
        Damage = DmgStat,
        PosHit = Position,
        Kind = kind,
    }, target as IDamageDealer);
}
