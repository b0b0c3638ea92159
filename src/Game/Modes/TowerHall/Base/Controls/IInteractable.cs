using System.Numerics;

namespace Game.Modes;

/// <summary>Something in the base that the pointer can pick up.</summary>
public interface IInteractable
{
    void OnSelectedHandler();

    void OnDraggedHandler(Vector2 point);

    void OnDeselectedHandler();

    /// <summary>The press was interrupted, so nothing is dropped.</summary>
    void OnCancelledHandler();
}
