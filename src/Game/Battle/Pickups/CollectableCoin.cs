using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>
/// A coin that drops from a defeated enemy, lies in the room and flies to the hero once the room is clear. It grants
/// nothing: gold is granted per stage.
/// </summary>
public sealed class CollectableCoin : Component, ICollectable
{
    public const string Address = "Coin";

    private const float LeastLift = 0.3f;
    private const float LongestDelay = 0.6f;

    private bool isMoving;

    public string CollectEffectId { get; init; } = "VFX_CoinCollect";

    public required float StartForce { get; init; }

    private Body Body => field ??= Get<Body>();

    public static void Drop(Vector2 position)
    {
        SceneObject coin = GameObjectSpawner.Get(Address);
        coin.Teleport(position);
        coin.SetActive(true);
    }

    public void Collect(Collector collector) => SetActive(false);

    public void MoveToward(Collector collector)
    {
        if (isMoving)
            return;

        isMoving = true;
        Body.Kind = BodyKind.Kinematic;
        Body.Velocity = Vector2.Zero;
        Get<BezierMoveHandler>().Move(collector.Object, () => SetActive(false));
    }

    /// <summary>Flies to the main actor's collector.</summary>
    public void Move()
    {
        if (GameController.Instance?.GetMainActor()?.Object.FindBelow<Collector>() is { } collector)
            MoveToward(collector);
    }

    public void SetActive(bool active)
    {
        GameObjectSpawner.Get<EffectAbstract>(CollectEffectId).Active(Position);
        Object.SetActive(active);
    }

    protected override void OnEnabled()
    {
        isMoving = false;
        Vector2 direction = Dice.InDisc;
        Body.AddImpulse(new Vector2(direction.X, MathF.Max(MathF.Abs(direction.Y), LeastLift)) * StartForce);

        if (GameController.Instance is { IsStageCleared: true })
            OnGameClear(false);
        else
            Listen(EventKey.GameClear, OnGameClear);
    }

    private void OnGameClear(bool isInstant) => Delay(Dice.Range(0, LongestDelay), Move);
}
