namespace Engine;

/// <summary>
/// Mutable state that a pooled object keeps in one of its fields, such as a stat with its modifiers. The pool restores the
/// fields themselves; through this interface it also restores what they refer to.
/// </summary>
public interface IPoolState
{
    /// <summary>Called once, on a new copy. The pool runs the returned action each time it hands the copy out again.</summary>
    Action CaptureState();
}
