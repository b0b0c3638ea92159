/*
 * Maps each kind of update to a number and to the call on a behaviour that performs it.
 * StepList.Run takes one of these structs as its type argument and invokes its Call for the
 * behaviours in the list. The numbers 0 to 3 fit the four positions in StepIndexes.At.
 */
namespace Engine;

/// <summary>A kind of update. Used as a type argument, so that the calls can be inlined.</summary>
internal interface IStep
{
    static abstract int Index { get; }

    static abstract void Call(Behaviour behaviour, TimeKeeper time);
}

internal readonly struct FixedUpdateStep : IStep
{
    public static int Index => 0;

    /// <summary>
    /// Passes the shared step instead of a delta of the behaviour, so time goes unused.
    /// </summary>
    public static void Call(Behaviour behaviour, TimeKeeper time) => behaviour.CallFixedUpdate(TimeKeeper.Step);
}

internal readonly struct UpdateStep : IStep
{
    public static int Index => 1;

    public static void Call(Behaviour behaviour, TimeKeeper time) => behaviour.CallUpdate(time.DeltaOf(behaviour));
}

internal readonly struct AnimateStep : IStep
{
    public static int Index => 2;

    public static void Call(Behaviour behaviour, TimeKeeper time) => behaviour.CallAnimate(time.DeltaOf(behaviour));
}

internal readonly struct LateUpdateStep : IStep
{
    public static int Index => 3;

    public static void Call(Behaviour behaviour, TimeKeeper time) => behaviour.CallLateUpdate(time.DeltaOf(behaviour));
}
