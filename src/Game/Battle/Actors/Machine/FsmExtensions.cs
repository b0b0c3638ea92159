namespace Game.Battle;

/// <summary>The typed forms of a state machine's operations.</summary>
public static class FsmExtensions
{
    public static void SetInitialState<T>(this IFsm machine) where T : class, IState => machine.SetInitialState(typeof(T));

    public static void ChangeState<T>(this IFsm machine) where T : class, IState => machine.ChangeState(typeof(T));

    public static void RemoveState<T>(this IFsm machine) where T : class, IState => machine.RemoveState(typeof(T));

    public static bool HasState<T>(this IFsm machine) where T : class, IState => machine.HasState(typeof(T));

    /// <summary>Requests a state unless it is the current one, which a request would exit and enter again.</summary>
    public static void EnsureState(this IFsm machine, Type type)
    {
        if (!machine.IsCurrentState(type))
            machine.ChangeState(type);
    }
}
