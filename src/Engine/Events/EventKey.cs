using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Identifies an event on the bus. The number tells events apart, and the type arguments are the event's arguments.
/// Each layer declares the keys whose argument types it knows, as <c>extension(EventKey)</c> members.
/// </summary>
public readonly struct EventKey(int number, [CallerMemberName] string name = "")
{
    public int Number => number;
    public string Name => name;
}

/// <inheritdoc cref="EventKey"/>
public readonly struct EventKey<T>(int number, [CallerMemberName] string name = "")
{
    public int Number => number;
    public string Name => name;
}

/// <inheritdoc cref="EventKey"/>
public readonly struct EventKey<T1, T2>(int number, [CallerMemberName] string name = "")
{
    public int Number => number;
    public string Name => name;
}

/// <inheritdoc cref="EventKey"/>
public readonly struct EventKey<T1, T2, T3>(int number, [CallerMemberName] string name = "")
{
    public int Number => number;
    public string Name => name;
}

/// <inheritdoc cref="EventKey"/>
public readonly struct EventKey<T1, T2, T3, T4>(int number, [CallerMemberName] string name = "")
{
    public int Number => number;
    public string Name => name;
}
