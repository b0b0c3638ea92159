using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>
/// Ignites when the hero starts to fall with the jump button held, once for each press, and thrusts until the fuel is used
/// up. A landing ends the flight and refills it.
/// </summary>
public sealed class Jetpack : MoveAddOn
{
    /// <summary>Lifts the hero slowly against a gravity scale of 4.5.</summary>
    private static readonly Vector2 JetpackForce = new(0, 56);

    /// <summary>The upward speed at ignition. Gravity is stronger while the hero falls, so the thrust alone would not end a fall.</summary>
    private const float Kick = 1;

    private readonly ValueConfigSearch maxFuel = new("[Jetpack]MaxFuel", 1);
    private readonly ValueConfigSearch fuelConsumeRate = new("[Jetpack]FuelConsumeRate", 0.9f);
    private float currentFuel;
    private bool isJetpackTriggered;
    private bool isBurning;
    private JetpackFuelUI? ui;

    public override void Init(MoveHandler handler)
    {
        currentFuel = maxFuel.FloatValue;
        handler.OnCharacterLanded += Refill;
        handler.OnCharacterJumpReleased += Release;
        Messenger.AddListener(EventKey.PlayerTeleported, HideFuel);
        ui = new JetpackFuelUI();
        handler.Object.Add(new SceneObject("Fuel") { LocalPosition = new Vector2(0, -0.5f), Components = [ui] });
    }

    public override void Remove(MoveHandler handler)
    {
        handler.OnCharacterLanded -= Refill;
        handler.OnCharacterJumpReleased -= Release;
        Messenger.RemoveListener(EventKey.PlayerTeleported, HideFuel);
        ui?.Object.Destroy();
    }

    public override void OnFixedUpdate(MoveHandler handler, float step)
    {
        Body body = handler.Body;
        if (handler is { IsGrounded: false, IsClimbing: false, IsHoldingJump: true, IsFallingFromLastJump: false } && body.Velocity.Y < 0 && currentFuel > 0)
            Ignite(handler, body);

        SetBurning(handler, isJetpackTriggered && currentFuel > 0);

        if (!isBurning)
            return;

        body.AddForce(JetpackForce * body.Mass);
        currentFuel = MathF.Max(currentFuel - fuelConsumeRate.FloatValue * step, 0);
        ui?.UpdateFuel(currentFuel, maxFuel.FloatValue);
    }

    private void Ignite(MoveHandler handler, Body body)
    {
        handler.IsFallingDown = false;
        handler.IsFallingFromLastJump = true;
        isJetpackTriggered = true;
        ui?.Show();
        body.Velocity = new Vector2(body.Velocity.X, Kick);
    }

    private void SetBurning(MoveHandler handler, bool burns)
    {
        if (burns == isBurning)
            return;

        isBurning = burns;

        if (burns)
            Messenger.Broadcast(EventKey.JetPackTriggered, (ActorBase)handler.Character!);
        else
            Messenger.Broadcast(EventKey.JetPackReleased);
    }

    private void Refill(MoveHandler handler)
    {
        isJetpackTriggered = false;
        currentFuel = maxFuel.FloatValue;
        HideFuel();
    }

    private void Release(MoveHandler handler)
    {
        isJetpackTriggered = false;
        SetBurning(handler, false);
    }

    private void HideFuel() => ui?.Hide();
}

/// <summary>The fuel that is left, below the hero's feet.</summary>
public sealed class JetpackFuelUI : Graphic
{
    private static readonly Vector2 Size = new(1, 0.13f);

    private readonly Sprite trough = Sprites.Get("ui-kit-4/foe.trough");
    private readonly Sprite fill = Sprites.Get("ui-kit/bar.progress");
    private float share;
    private bool isShown;

    public JetpackFuelUI() => DrawLayer = DrawLayers.Numbers;

    public override Bounds Bounds => Bounds.Around(Position, Size);

    public void Show() => isShown = true;

    public void Hide() => isShown = false;

    public void UpdateFuel(float current, float max) => share = max > 0 ? current / max : 0;

    public override void Draw(Batch batch)
    {
        if (!isShown)
            return;

        Bounds area = Bounds.Around(Object.DrawPosition, Size);
        batch.NineSlice(trough, Matrix3x2.Identity, area, Color.White);
        batch.Filled(fill, Matrix3x2.Identity, area.GrownBy(-0.03f), share, FillWay.Right, Color.White);
    }
}
