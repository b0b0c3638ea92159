using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Damages the actors of one type that touch it, at a fixed interval.</summary>
public sealed class SeaUrchinObject(Figure figure, ValueConfigSearch dmg) : Component, ITriggerListener
{
    private const float Radius = 0.42f;

    private readonly ValueConfigSearch timeInterval = new("[Urchin]TimeInterval");
    private double readyAt = double.NegativeInfinity;
    private double calmAt = double.PositiveInfinity;

    public ECharacterType TargetType { get; init; } = ECharacterType.Player;

    /// <summary>Empty shows none.</summary>
    public string VFXImpact { get; init; } = "VFX_Urchin_Sting";

    /// <summary>Seconds of the angry animation after a sting.</summary>
    public float TimeEyeChange { get; init; } = 2;

    /// <summary>Creates an urchin in the middle of a cell. It is removed when the room is clear.</summary>
    public static SceneObject Create(int world)
    {
        Figure figure = Figures.Create(PropFigures.UrchinOf(world));
        figure.DrawLayer = DrawLayers.Enemies - 1;
        SceneObject urchin = new("Urchin")
        {
            Layer = LayerId.Zone,
            LocalPosition = new Vector2(0, 0.55f),
            Components =
            [
                figure,
                new SeaUrchinObject(figure, RoomObject.ValueIn(world, "[Urchin]Dmg")),
                new CircleCollider(Radius) { IsTrigger = true },
                new ObjectClearWhenClearGame(),
            ],
        };
        return new SceneObject { Children = [urchin] };
    }

    public void OnTriggerBegin(Collider other) => Impact(other);

    public void OnTriggerStay(Collider other) => Impact(other);

    protected override void OnEnabled() => figure.Play(0, "idle", loops: true);

    protected override void OnFixedUpdate(float step)
    {
        if (Clock.Now < calmAt)
            return;

        calmAt = double.PositiveInfinity;
        figure.Play(0, "idle", loops: true);
    }

    private void Impact(Collider other)
    {
        if (Clock.Now < readyAt || other.Find<HitBox>() == null || other.Object.FindAbove<ITarget>() is not { } target || target.GetCharacterType() != TargetType)
            return;

        (readyAt, calmAt) = (Clock.Now + timeInterval.FloatValue, Clock.Now + TimeEyeChange);
        if (VFXImpact != "")
            GameObjectSpawner.Get<EffectAbstract>(VFXImpact).Active(Position);
        target.GetHit(new DamageSource(null, target as ActorBase, dmg.FloatValue, target as IDamageDealer), target as IDamageDealer);
        figure.Play(0, "attack", loops: true);
    }
}
