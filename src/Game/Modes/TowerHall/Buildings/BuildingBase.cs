/*
 * Runs one building either as a piece of the player's base or as a raid target, as the isOwn
 * argument of Setup decides. Create assembles the object, and Setup must follow before anything
 * that reads the entity or the save. From then on OnUpdate drives an own building by comparing the
 * save with what was last drawn, while a target changes through ReactToHit and Dead. UpdateView
 * serves both roles and keeps picture, health bar and hit box in step.
 */
using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Modes;

/// <summary>
/// A building in a scene. In the player's base it shows the saved state, finishes constructions and upgrades, and opens the building's panel; in a raid it is
/// a stationary enemy.
/// </summary>
public class BuildingBase(TowerHallModeService service) : EnemyBase, IPointerListener
{
    /// <summary>The width of the hit box in a raid. In the base, the whole picture can be clicked.</summary>
    private const float TargetWidth = 3.6f;

    /// <summary>
    /// A fraction of full health. A building at exactly 0.5 does not smoke yet, one at 0.49 does.
    /// </summary>
    private const float SmokesBelow = 0.5f;

    /// <summary>
    /// Assigned in Setup. Save, State, Level and CurrentLevel all read through it, so none of them
    /// works earlier.
    /// </summary>
    private TowerHallMapSave map = null!;
    /// <summary>
    /// What UpdateView drew last. OnUpdate redraws when the save no longer matches it.
    /// </summary>
    private (EBuildingState State, int Level) shown;
    private Particles? smoke;
    private bool isMine;

    public BuildingEntity Entity { get; private set; } = null!;

    public EBuilding Type => Entity.Type;

    public BuildingSave Save => map.GetBuilding(Type);

    public EBuildingState State => Save.State;

    public int Level => Entity.Clamp(Save.Level);

    public BuildingLevel CurrentLevel => Entity.LevelAt(Level);

    /// <summary>
    /// Searched for on first use and then kept, which works because Create makes the view a child
    /// of this object.
    /// </summary>
    public BuildingView View => field ??= Object.FindBelow<BuildingView>()!;

    /// <summary>Null in a raid.</summary>
    public BuildingPropertyController? PropertyController { get; private set; }

    public static SceneObject Create(EBuilding type)
    {
        // The defence tower needs its own class because TowerHallModeManager casts that building
        // to DefenseTowerBuilding.
        BuildingBase building = type == EBuilding.DefenseTower ? Host.Current.Create<DefenseTowerBuilding>() : Host.Current.Create<BuildingBase>();
        building.MidTransform = new SceneObject("Mid") { LocalPosition = new Vector2(0, 1.2f) };
        building.HealthBarPlace = new SceneObject("HealthBarPlace");

        return new SceneObject($"{type}")
        {
            Layer = LayerId.EnemyHitBox,
            Components =
            [
                building, new Body { Kind = BodyKind.Kinematic }, new BoxCollider { IsTrigger = true }, new HitBox(),
                new Tagger(), new StatusEngine(), new Fsm([new ActorIdleState()]) { StartingState = typeof(ActorIdleState) },
            ],
            Children = [new BuildingView { IsAudible = true }, building.MidTransform, building.HealthBarPlace],
        };
    }

    public override ECharacterType GetCharacterType() => ECharacterType.Tower;

    /// <param name="isOwn">False makes it a target.</param>
    public virtual void Setup(BuildingEntity entity, TowerHallMapSave mapSave, bool isOwn)
    {
        (Entity, map, isMine) = (entity, mapSave, isOwn);
        // The row is needed in both roles, since its body size also scales an own building. The
        // tower's row, for example, is "Building_DefenseTower".
        EnemyEntity row = DataManager.Base.Enemy.Require($"Building_{Type}");
        Object.LocalScale = new Vector2(row.BodySize);
        // Reads the entity, the map and isMine, so it has to come after the assignment above.
        UpdateView();

        if (isOwn)
        {
            PropertyController = Object.Add(Host.Current.Create<BuildingPropertyController>());
            PropertyController.Setup(entity, Save);
        }
        else
        {
            BecomeTarget(row);
        }
    }

    /// <summary>Multiplies the health of a target.</summary>
    public void Strengthen(float factor)
    {
        // The modifier is a share added to the base, so a factor of 1.5 adds 0.5 and a factor of 1
        // adds nothing. Health is restored afterwards so that the target starts full at its new
        // maximum.
        Stats.AddModifier(StatKey.Hp, new StatModifier(EStatMod.PercentAdd, factor - 1), this);
        HealthHandler!.RestoreHealth();
    }

    public override void Dead()
    {
        // Keeps a repeated call from playing the collapse, shaking the camera and broadcasting the
        // destruction again.
        if (IsDead)
            return;

        base.Dead();
        Locks.SetBodyKind(BodyKind.Kinematic);
        Get<BoxCollider>().IsOn = false;
        smoke?.Stop();
        View.ShowRubble();
        GameObjectSpawner.Get<EffectAbstract>(BuildingEffects.Collapse).Active(Position);
        Camera.Main.Shake(0.3f, 0.5f);
        Messenger.Broadcast(EventKey.DestroyBuilding, this);
    }

    /// <summary>Does not remove the object, because the rubble stays.</summary>
    public override void OnDead()
    {
    }

    /// <summary>A press that has dragged the view does not count as a click.</summary>
    void IPointerListener.OnPointerClick(Press press)
    {
        if (isMine && press.Offset.Length() <= Press.DragThreshold)
            TowerHallModeManager.Instance!.OpenBuilding(this);
    }

    protected override void OnUpdate(float delta)
    {
        if (!isMine)
            return;

        // Comes before the comparison, so that work which ends now is also drawn in this frame.
        service.FinishWork(Type);
        if (shown == (State, Level))
            return;

        UpdateView();
        // Going from (Upgrading, 2) to (Built, 3) plays the effect. Starting an upgrade also
        // redraws, to add the scaffolding, but leaves Built and so stays silent.
        if (State == EBuildingState.Built)
            GameObjectSpawner.Get<EffectAbstract>(BuildingEffects.Finished).Active(Position);
    }

    protected override void ReactToHit(DamageSource hit)
    {
        // The base class goes first because this hit may kill, and rubble should neither flash nor
        // begin to smoke.
        base.ReactToHit(hit);
        if (IsDead)
            return;

        View.Flash();
        if (HealPercent < SmokesBelow)
            smoke ??= Object.Add(BuildingEffects.Smoke());
    }

    private void UpdateView()
    {
        shown = (State, Level);
        View.Show(Type, Level, State, isFoe: !isMine);
        HealthBarPlace!.LocalPosition = new Vector2(0, View.Top + 0.3f);

        BoxCollider box = Get<BoxCollider>();
        // The box is a little lower than the picture, and half its height as offset keeps its
        // lower edge at the building's foot: a Top of 4 gives a height of 3.4 and an offset of
        // 1.7.
        float height = View.Top * 0.85f;
        float width = isMine ? View.Body.Body.Size.X : TargetWidth;
        (box.Size, box.Offset) = (new Vector2(width, height), new Vector2(0, height / 2));
    }

    private void BecomeTarget(EnemyEntity row)
    {
        // Level 1 is passed as 0, so the first level counts as no step up.
        SetUp(EnemyStats.Create(row, Level - 1, source: this));
        Tagger.AddTags(row.MonsterTags);
        Locks.SetBodyKind(BodyKind.Kinematic);
        Locks.Movement.Hold();
        SetFacing(1);
        Messenger.Broadcast(EventKey.ActorSpawn, (ActorBase)this, true, -1);
        StartBehaviours();
        IsVulnerable = true;
        // Once the battle ends, buildings still standing can no longer be hurt.
        Listen(EventKey.TowerHallEndBattle, () => IsVulnerable = false);
    }
}
