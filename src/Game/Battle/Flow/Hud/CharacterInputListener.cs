/*
 * Connects the move pad and the jump button to the MoveHandler of its actor. Enabling the
 * component registers the callbacks and disabling it takes them back, so SetActive is the switch
 * for control.
 */
namespace Game.Battle;

/// <summary>Lets the player control this actor while the component is enabled.</summary>
public sealed class CharacterInputListener : Component, IInputHandler
{
    private ControlAction? jump;
    private InputController? controller;

    private Character Character => field ??= Get<Character>();

    private MoveHandler Move => field ??= Get<MoveHandler>();

    public void Initialize()
    {
    }

    public void Ticks()
    {
    }

    public void SetActive(bool active) => IsOn = active;

    public void Register()
    {
        controller = GameUIPanel.Instance?.InputController;
        // Built once and kept, since Deregister must hand over the same action that was
        // registered. It goes to button 0; the two nulls leave buttons 1 and 2 as they are.
        jump ??= new ControlAction { OnTriggered = Press, OnReleased = Release };
        controller?.Register(Move.Move, Move.Stop, jump, null, null);
    }

    public void Deregister()
    {
        // The pad calls its stop callbacks before it removes them, so the hero does not run on.
        if (controller is { IsAlive: true })
            controller.Deregister(Move.Move, Move.Stop, jump, null, null);
        controller = null;
    }

    protected override void OnEnabled() => Register();

    protected override void OnDisabled() => Deregister();

    private void Press()
    {
        Messenger.Broadcast(EventKey.PressKeyControl, EControlCode.Jump, (ActorBase)Character);
        Move.Jump();
    }

    private void Release()
    {
        Messenger.Broadcast(EventKey.ReleaseKeyControl, EControlCode.Jump, (ActorBase)Character);
        Move.ReleaseJump();
    }
}
