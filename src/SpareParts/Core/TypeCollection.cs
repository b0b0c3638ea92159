namespace Game.Core;

/// <summary>A dictionary in which an absent key reads as null.</summary>
public abstract class TypeCollection<TSecond, TValue> : Dictionary<(Type, TSecond), TValue> where TValue : class
{
    public new TValue? this[(Type, TSecond) key]
    {
        get => this.GetValueOrDefault(key);
        set => base[key] = value!;
    }
}

/// <summary>Implementations by base type and name.</summary>
public sealed class TypeMappingCollection : TypeCollection<string?, Type>;

/// <summary>Objects by base type and name.</summary>
public sealed class TypeInstanceCollection : TypeCollection<string?, object>;

/// <summary>Implementations by the class that receives them and the base type.</summary>
public sealed class TypeRelationCollection : TypeCollection<Type, Type>;
