using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Names an event that distant features hear. The number tells events apart, the type says what they carry.
/// Each room declares the keys whose arguments it knows, as <c>extension(EventKey)</c> members.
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
