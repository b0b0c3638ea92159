using Game.Data;

namespace Game.Battle;

/// <summary>Lets the owner glide while jump is held.</summary>
public sealed class AngelWingsBuff : AbstractBuff
{
    private bool isHeld;

    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.FallDrag];

    public bool IsGliding => isHeld && Caster.GetBody().Velocity.Y < 0;

    protected override void OnEnabled()
    {
        Listen(EventKey.PressKeyControl, (control, actor) => OnControl(control, actor, isPressed: true));
        Listen(EventKey.ReleaseKeyControl, (control, actor) => OnControl(control, actor, isPressed: false));
    }

    /// <summary>A hero who enters a portal with jump held would otherwise glide on in the next room.</summary>
    protected override void OnDisabled() => SetHeld(false);

    private void OnControl(EControlCode control, ActorBase actor, bool isPressed)
    {
        if (control == EControlCode.Jump && IsOwner(actor))
            SetHeld(isPressed);
    }

    private void SetHeld(bool held)
    {
        isHeld = held;
        Caster.FallDrag = held ? (int)GetValue(StatKey.FallDrag) : 0;
    }
}
