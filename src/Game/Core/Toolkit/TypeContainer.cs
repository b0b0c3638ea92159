using System.Reflection;

namespace Game.Core;

/// <summary>Marks a public field or property that a <see cref="TypeContainer"/> fills.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class InjectAttribute(string? name = null) : Attribute
{
    public string? Name => name;
}

/// <summary>
/// Builds objects and fills them with others that were registered, by type and, if wanted, by name. For parts that are put
/// together at run time; the game's own services stand on the host.
/// </summary>
public sealed class TypeContainer
{
    private readonly Dictionary<(Type Base, string? Name), object> instances = [];
    private readonly Dictionary<(Type Source, string? Name), Type> mappings = [];
    private readonly Dictionary<(Type For, Type Base), Type> relations = [];

    public void Clear()
    {
        instances.Clear();
        mappings.Clear();
        relations.Clear();
    }

    /// <summary>Lets a type be built for itself.</summary>
    public void Register<TSource>(string? name = null) => Register(typeof(TSource), typeof(TSource), name);

    public void Register<TSource, TTarget>(string? name = null) where TTarget : TSource =>
        Register(typeof(TSource), typeof(TTarget), name);

    /// <summary>Registers a type of which a new instance is created whenever the source type is requested.</summary>
    public void Register(Type source, Type target, string? name = null) => mappings[(source, name)] = target;

    public void RegisterInstance<TBase>(TBase instance, string? name = null, bool injectNow = true) where TBase : class =>
        RegisterInstance(typeof(TBase), instance, name, injectNow);

    /// <summary>Gives the same object wherever the base type is asked for.</summary>
    public void RegisterInstance(Type baseType, object instance, string? name = null, bool injectNow = true)
    {
        instances[(baseType, name)] = instance;

        if (injectNow)
            Inject(instance);
    }

    /// <summary>What one type gets when it asks for a base type.</summary>
    public void RegisterRelation<TFor, TBase, TConcrete>() where TConcrete : TBase =>
        RegisterRelation(typeof(TFor), typeof(TBase), typeof(TConcrete));

    public void RegisterRelation(Type forType, Type baseType, Type concreteType) => relations[(forType, baseType)] = concreteType;

    public T? Resolve<T>(string? name = null, bool requireInstance = false, params object[] arguments) where T : class =>
        (T?)Resolve(typeof(T), name, requireInstance, arguments);

    /// <summary>Null when nothing is registered.</summary>
    public object? Resolve(Type baseType, string? name = null, bool requireInstance = false, params object[] arguments)
    {
        if (instances.TryGetValue((baseType, name), out object? instance))
            return instance;

        return !requireInstance && mappings.TryGetValue((baseType, name), out Type? target) ? CreateInstance(target, arguments) : null;
    }

    public TBase? ResolveRelation<TFor, TBase>(params object[] arguments) where TBase : class =>
        (TBase?)ResolveRelation(typeof(TFor), typeof(TBase), arguments);

    public object? ResolveRelation(Type forType, Type baseType, params object[] arguments) =>
        relations.TryGetValue((forType, baseType), out Type? concrete) ? CreateInstance(concrete, arguments) : null;

    public IEnumerable<T> ResolveAll<T>() => ResolveAll(typeof(T)).Cast<T>();

    /// <summary>All that carry a name: the objects, then one new object for each type that fits.</summary>
    public IEnumerable<object> ResolveAll(Type type)
    {
        foreach (((Type key, string? name), object instance) in instances)
        {
            if (key == type && !string.IsNullOrEmpty(name))
                yield return instance;
        }

        foreach (((Type source, string? name), Type target) in mappings)
        {
            if (type.IsAssignableFrom(source) && !string.IsNullOrEmpty(name))
                yield return Inject(Activator.CreateInstance(target)!);
        }
    }

    /// <summary>Builds with the given arguments or, without any, with what is registered for the longest constructor.</summary>
    public object CreateInstance(Type type, params object[] arguments)
    {
        if (arguments.Length > 0 || type.GetConstructors().MaxBy(one => one.GetParameters().Length) is not { } constructor)
            return Inject(Activator.CreateInstance(type, arguments)!);

        return Inject(constructor.Invoke(Array.ConvertAll(constructor.GetParameters(), Find)));
    }

    /// <summary>Fills the marked members of an object, and gives it back.</summary>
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
        foreach (object instance in instances.Values.ToArray())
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
