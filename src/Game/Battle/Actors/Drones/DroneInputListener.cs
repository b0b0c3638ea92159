/*
 * Ties one ControlAction to the drone's enabled time. Enabling starts Register, which waits until
 * the drone is ready and then hands the action to the UI's input controller; disabling withdraws
 * it and forgets the controller. A press comes back through OnTriggered to Cast, which casts the
 * skill, plays the sound and hangs the effect on the drone.
 */
using Game.Core;

namespace Game.Battle;

/// <summary>Puts the drone's skill on the battle's skill button for as long as the drone is shown.</summary>
public sealed class DroneInputListener : Component, IInputHandler
{
    private const int ButtonIndex = 1;

    private ControlAction? controlAction;
    private InputController? controller;

    /// <summary>The icon on the button.</summary>
    public required string SkillTexture { get; init; }

    public required string SkillSound { get; init; }

    private Drone Drone => field ??= Get<Drone>();

    public void Initialize()
    {
    }

    public void Ticks()
    {
    }

    public void SetActive(bool active) => IsOn = active;

    protected override void OnEnabled() => Run(Register());

    protected override void OnDisabled()
    {
        // The controller may be gone before the drone, and then there is nothing to withdraw from.
        if (controller is { IsAlive: true })
            controller.DeregisterControlAction(ButtonIndex, controlAction);
        controller = null;
    }

    private async Task Register()
    {
        if (!Drone.IsReady)
            await Until(() => Drone.IsReady);

        // Built once and kept, so a later enabling registers the same action again.
        controlAction ??= new ControlAction { OnTriggered = Cast, Texture = SkillTexture, CoolDownConfig = CoolDownConfig.Of(Drone, Drone.ButtonSkill) };
        controller = GameUIPanel.Instance?.InputController;
        controller?.RegisterControlAction(ButtonIndex, controlAction);
    }

    /// <summary>A press while the hero lies dead would waste a cast.</summary>
    private void Cast()
    {
        // Only a dead wearer blocks the press; a drone without a wearer passes this check.
        if (!Drone.IsActivated || Drone.Wearer is { IsDead: true } || Drone.SkillEngine.GetSkill(Drone.ButtonSkill) is not { CanCast: true })
            return;

        Drone.SkillEngine.CastSkill(Drone.ButtonSkill);
        Sounds.Play(SkillSound);
        GameObjectSpawner.Get<EffectAbstract>(DroneShots.SkillEffect).Active(Position).SetParent(Object);
    }
}
