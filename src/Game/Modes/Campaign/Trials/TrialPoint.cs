/*
 * Turns standing in a trigger zone into a single offer. The collider callbacks track whether the
 * hero is inside, OnFixedUpdate charges or drains the beam, and a full charge calls Trigger. That
 * starts Offer, which opens the subclass's screen, waits until it is closed and then removes the
 * point. Create builds the scene object around a subclass instance, whose Battle must be set
 * before the callbacks run.
 */
using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Meta;
using Game.UI;
using Game.Visuals;

namespace Game.Modes;

/// <summary>
/// A light beam that offers a gun or hero on trial. The hero has to stay in it for a moment, so it can be passed.
/// It makes its offer once, and is removed with its room.
/// </summary>
public abstract class TrialPoint : Component, ITriggerListener
{
    private const float SecondsToStay = 0.6f;
    private const float OpenSeconds = 0.35f;
    private const float PlateHeight = 0.22f;

    /// <summary>
    /// Width and height of the zone. Create raises the box by half its height, so it stands on the
    /// point's position.
    /// </summary>
    private static readonly Vector2 Reach = new(1.1f, 2);

    private readonly SpriteGraphic shaft = new("trial-point/shaft") { DrawLayer = DrawLayers.Pickups - 1, IsGlow = true };
    private bool isHeroInside;
    private bool isTriggered;
    private float charge;

    protected BattleGameController Battle { get; set; } = null!;

    protected TrialService Trials => field ??= Host.Current.Get<TrialService>();

    /// <summary>The parent of the gun or hero on display.</summary>
    protected SceneObject Display { get; } = new("Display") { LocalPosition = new Vector2(0, PlateHeight) };

    public static SceneObject Create(TrialPoint point)
    {
        Particles motes = HeroEffects.Motes(width: 1.6f, size: 0.4f);
        (motes.Shades, motes.DrawLayer) = (ElementShades.Ally, DrawLayers.Pickups);
        TextGraphic hint = new() { Text = () => point.isTriggered ? "" : LocalizeText.GetLocalize("Trial/StandHere"), Style = TextStyle.Label, DrawLayer = DrawLayers.Pickups };
        return new SceneObject
        {
            Layer = LayerId.Zone,
            Components = [point, new BoxCollider(Reach.X, Reach.Y) { Offset = new Vector2(0, Reach.Y / 2), IsTrigger = true }],
            Children =
            [
                new SceneObject("Shaft") { LocalPosition = new Vector2(0, PlateHeight), Components = [point.shaft, motes] },
                new SceneObject("Plate") { Components = [new SpriteGraphic("trial-point/plate") { DrawLayer = DrawLayers.Pickups - 1 }] },
                new SceneObject("Hint") { LocalPosition = new Vector2(0, 3.1f), Components = [hint] },
                point.Display,
            ],
        };
    }

    /// <summary>
    /// Other colliders leave the flag unchanged: this line can only set it, and OnTriggerEnd clears
    /// it only for the main actor.
    /// </summary>
    public void OnTriggerBegin(Collider other) => isHeroInside |= IsHero(other);

    public void OnTriggerEnd(Collider other) => isHeroInside &= !IsHero(other);

    /// <summary>Blocks the player's input and makes the offer.</summary>
    public void Trigger()
    {
        // Offer sets isTriggered before its first await, so the flag is up when the call returns
        // and the next step cannot start a second offer. With a dead hero nothing starts.
        if (!isTriggered && Battle.GetMainActor() is { IsDead: false } hero)
            Run(Offer(hero));
    }

    /// <summary>Opens the trial screen. Its pick handler acts on the choice and then closes it.</summary>
    protected abstract Panel ShowUI();

    protected override void OnFixedUpdate(float step)
    {
        // An empty charge fills in 0.6 seconds and a full one drains in 0.3, so a short step
        // outside costs only part of it. Once triggered it stays full, wherever the hero is.
        charge = Math.Clamp(charge + (isHeroInside || isTriggered ? step : -2 * step) / SecondsToStay, 0, 1);
        if (charge >= 1)
            Trigger();
    }

    protected override void OnUpdate(float delta)
    {
        // The beam pulses by 0.08 around a base alpha that grows with the charge: 0.52 to 0.68
        // when empty, 0.82 to 0.98 when full.
        float breath = 0.08f * (float)Math.Sin(Clock.Now * 3);
        shaft.Tint = ElementShades.Ally.Base.Mixed(Color.White, 0.2f + charge * 0.6f).WithAlpha(0.6f + breath + charge * 0.3f);
        shaft.Object.LocalScale = new Vector2(1 + 0.25f * charge, 1 + 0.5f * charge);
    }

    private bool IsHero(Collider other) => other.Find<ActorBase>() is { } actor && actor == Battle.GetMainActor();

    private async Task Offer(ActorBase hero)
    {
        isTriggered = true;
        Panel? screen = null;
        // Both locks are released on leaving the try block, also after an exception, and then the
        // screen is closed and the point removed. The screen is still null if the failure came
        // before ShowUI returned.
        try
        {
            using IDisposable controls = hero.Locks.Controls.Hold();
            using IDisposable damage = hero.Locks.Damage.Hold();
            Sounds.Play("World/TrialOpen");
            PlayEffect("VFX_Revive");
            await Wait(OpenSeconds);
            screen = ShowUI();
            await Until(() => !screen.IsOpen);
        }
        finally
        {
            screen?.Close();
            Hide();
        }
    }

    private void Hide()
    {
        // The point may go with its room while Offer waits, and then nothing is left to remove.
        if (!IsAlive)
            return;

        // The effect is placed at Display, a child of this object, so it has to start before the
        // object is destroyed.
        PlayEffect(GameObjectSpawner.DisableEffect);
        Object.Destroy();
    }

    private void PlayEffect(string address) => GameObjectSpawner.Get<EffectAbstract>(address).Active(Display.Position);
}
