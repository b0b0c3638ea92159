using System.Reflection;

namespace Game.Core;

/// <summary>Marks a public field or property that a <see cref="TypeContainer"/> sets.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class InjectAttribute(string? name = null) : Attribute
{
    public string? Name => name;
}

/// <summary>
/// A small dependency injection container, by type and optionally by name. The game's own services are registered
/// with the host instead.
/// </summary>
public sealed class TypeContainer
{
    public Dictionary<(Type Base, string? Name), object> Instances { get; set; } = [];
    public Dictionary<(Type Source, string? Name), Type> Mappings { get; set; } = [];
    public Dictionary<(Type For, Type Base), Type> RelationshipMappings { get; set; } = [];

    public void Clear()
    {
        Instances.Clear();
        Mappings.Clear();
        RelationshipMappings.Clear();
    }

    /// <summary>Registers a type as its own implementation.</summary>
    public void Register<TSource>(string? name = null) => Register(typeof(TSource), typeof(TSource), name);

    public void Register<TSource, TTarget>(string? name = null) where TTarget : TSource =>
        Register(typeof(TSource), typeof(TTarget), name);

    /// <summary>Registers an implementation. Each request creates a new instance.</summary>
    public void Register(Type source, Type target, string? name = null) => Mappings[(source, name)] = target;

    public void RegisterInstance<TBase>(TBase instance, string? name = null, bool injectNow = true) where TBase : class =>
        RegisterInstance(typeof(TBase), instance, name, injectNow);

    /// <summary>Registers an object that is returned for every request of the base type.</summary>
    public void RegisterInstance(Type baseType, object instance, string? name = null, bool injectNow = true)
    {
        Instances[(baseType, name)] = instance;

        if (injectNow)
            Inject(instance);
    }

    /// <summary>Registers the implementation that one class receives for a base type.</summary>
    public void RegisterRelation<TFor, TBase, TConcrete>() where TConcrete : TBase =>
        RegisterRelation(typeof(TFor), typeof(TBase), typeof(TConcrete));

    public void RegisterRelation(Type forType, Type baseType, Type concreteType) => RelationshipMappings[(forType, baseType)] = concreteType;

    public T? Resolve<T>(string? name = null, bool requireInstance = false, params object[] arguments) where T : class =>
        (T?)Resolve(typeof(T), name, requireInstance, arguments);

    /// <summary>Returns null when nothing is registered.</summary>
    public object? Resolve(Type baseType, string? name = null, bool requireInstance = false, params object[] arguments)
    {
        if (Instances.TryGetValue((baseType, name), out object? instance))
            return instance;

        return !requireInstance && Mappings.TryGetValue((baseType, name), out Type? target) ? CreateInstance(target, arguments) : null;
    }

    public TBase? ResolveRelation<TFor, TBase>(params object[] arguments) where TBase : class =>
        (TBase?)ResolveRelation(typeof(TFor), typeof(TBase), arguments);

    public object? ResolveRelation(Type forType, Type baseType, params object[] arguments) =>
        RelationshipMappings.TryGetValue((forType, baseType), out Type? concrete) ? CreateInstance(concrete, arguments) : null;

    public IEnumerable<T> ResolveAll<T>() => ResolveAll(typeof(T)).Cast<T>();

    /// <summary>Returns all named registrations of a type: first the objects, then a new instance of each implementation.</summary>
    public IEnumerable<object> ResolveAll(Type type)
    {
        foreach (((Type key, string? name), object instance) in Instances)
        {
            if (key == type && !string.IsNullOrEmpty(name))
                yield return instance;
        }

        foreach (((Type source, string? name), Type target) in Mappings)
        {
            if (type.IsAssignableFrom(source) && !string.IsNullOrEmpty(name))
                yield return Inject(Activator.CreateInstance(target)!);
        }
    }

    /// <summary>
    /// Creates an object with the given arguments. Without arguments, it resolves those of the longest constructor.
    /// </summary>
    public object CreateInstance(Type type, params object[] arguments)
    {
        if (arguments.Length > 0 || type.GetConstructors().MaxBy(one => one.GetParameters().Length) is not { } constructor)
            return Inject(Activator.CreateInstance(type, arguments)!);

        return Inject(constructor.Invoke(Array.ConvertAll(constructor.GetParameters(), Find)));
    }

    /// <summary>Sets the marked members of an object and returns it.</summary>
    public object Inject(object target)
    {
        foreach (MemberInfo member in target.GetType().GetMembers())
        {
            if (member.GetCustomAttribute<InjectAttribute>() is not { } mark)
                continue;

            if (member is PropertyInfo property)
                property.SetValue(target, Resolve(property.PropertyType, mark.Name));
            else if (member is FieldInfo field)
                field.SetValue(target, Resolve(field.FieldType, mark.Name));
        }

        return target;
    }

    public void InjectAll()
    {
        foreach (object instance in Instances.Values.ToArray())
            Inject(instance);
    }

    private object? Find(ParameterInfo parameter)
    {
        Type type = parameter.ParameterType;

        if (type.GetElementType() is not { } element || !type.IsArray)
            return Resolve(type) ?? Resolve(type, parameter.Name);

        object[] found = [.. ResolveAll(element)];
        var array = Array.CreateInstance(element, found.Length);
        found.CopyTo(array, 0);
        return array;
    }
}
