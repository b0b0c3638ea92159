using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// The base of everything except bullets that a skill, card or gun spawns in a battle: projectiles, beams, areas. The caller
/// sets its caster and all its values first, and plays it last.
/// </summary>
public abstract class CharacterObjectBase : ObjectBase, IDamageDealer
{
    private readonly List<IUpdate> listUpdateParallel = [];
    private IMove? movement;
    private IRotate? rotate;
    private IAnimationHandler? animation;
    private ISkillEngine? skill;
    private bool isPlaying;

    /// <summary>Raised when it starts to play, before any of its parts moves.</summary>
    public event Action? OnBeforePlay;

    /// <summary>Raised once on despawn, then cleared.</summary>
    public event Action<CharacterObjectBase>? OnBeforeDestroy;

    /// <summary>The actor that its damage and kills are credited to.</summary>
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

    /// <summary>Starts or restarts it.</summary>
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

    /// <summary>Lets its parts start a new flight from its current position, as they do when it is played.</summary>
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

/// <summary>A skill object that damages the targets that its hit trigger reports.</summary>
public abstract class CharacterDamageObject : CharacterObjectBase, IDamage
{
    /// <summary>The damage of one hit. All hits share this stat, so a change applies at once.</summary>
    public virtual Stat DmgStat { get; set; } = new();

    protected InvokeHitByTrigger Hit => field ??= Get<InvokeHitByTrigger>();

    /// <summary>Deals one hit on behalf of its caster.</summary>
    protected void Deal(ITarget target, EDamageSource kind) => target.GetHit(new DamageSource
    {
        Attacker = Caster,
        Defender = target as ActorBase,
        Damage = DmgStat,
        PosHit = Position,
        Kind = kind,
    }, target as IDamageDealer);
}
