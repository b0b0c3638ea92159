using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>A bud that opens, marks its reach, flashes and explodes. It vanishes harmlessly when its caster dies.</summary>
public sealed class LotusMine : Component
{
    private const float OpenSeconds = 0.2f;

    /// <summary>The last seconds of the fuse, in which the flower flashes.</summary>
    private const float HotSeconds = 0.6f;

    private const float FlashSeconds = 0.1f;

    private readonly Sprite bud = Sprites.Get("boss-objects/lotus.bud");
    private readonly Sprite open = Sprites.Get("boss-objects/lotus");
    private readonly Sprite hot = Sprites.Get("boss-objects/lotus.hot");
    private ActorBase? caster;
    private Ref<AreaMark> mark;
    private float radius;
    private double explodesAt;

    /// <summary>The address of a template with a <see cref="DamageExplode"/>.</summary>
    public string ExplodeTemplate { get; init; } = EnemyShots.Explosion;

    /// <summary>The address of a template with an <see cref="AreaMark"/>.</summary>
    public string EffectAreaTemplate { get; init; } = AreaMark.Address;

    private SpriteGraphic Picture => field ??= Get<SpriteGraphic>();

    /// <summary>The chain of steps in which the mine appears.</summary>
    private TaskRunner Appearance => field ??= Get<TaskRunner>();

    public static SceneObject Create() => new()
    {
        Components =
        [
            new LotusMine(),
            new AutoDestroyObject(),
            new TaskRunner(new WaitTask(OpenSeconds)) { AutoStart = true },
            new SpriteGraphic("boss-objects/lotus.bud") { DrawLayer = DrawLayers.Shots },
        ],
    };

    /// <param name="damageFactor">Multiplies the damage that the caster has at the explosion.</param>
    public void Plant(ActorBase caster, float fuse, float radius, float damageFactor)
    {
        AutoDestroyObject life = Get<AutoDestroyObject>();

        (this.caster, this.radius, explodesAt) = (caster, radius, Clock.Now + fuse);
        Object.LocalScale = Vector2.Zero;
        Object.SetActive(true);
        life.SetDuration(fuse);
        life.OnComplete += () => DamageExplode.SetOff(ExplodeTemplate, Position, caster, radius, SkillBullet.DamageOf(caster, damageFactor).Value);
    }

    protected override void OnEnabled()
    {
        Appearance.OnComplete += ShowMark;
        Undo(() => Appearance.OnComplete -= ShowMark);
    }

    protected override void OnFixedUpdate(float step)
    {
        double left = explodesAt - Clock.Now;

        Object.LocalScale = Vector2.Min(Object.LocalScale + new Vector2(step / OpenSeconds), Vector2.One);
        Picture.Sprite = Appearance.IsRunning ? bud : left < HotSeconds && (int)(left / FlashSeconds) % 2 == 0 ? hot : open;

        if (caster is not { IsAlive: true, IsDead: false })
            Object.SetActive(false);
    }

    protected override void OnDisabled() => mark.Value?.Object.SetActive(false);

    private void ShowMark()
    {
        // The chain is also cut short when the mine explodes early. A mark shown then would never be removed.
        if (!Appearance.WasCutShort)
            mark = AreaMark.Show(EffectAreaTemplate, Position, radius, (float)(explodesAt - Clock.Now)).Ref();
    }
}
