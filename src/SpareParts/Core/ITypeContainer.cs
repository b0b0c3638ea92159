namespace Game.Core;

/// <summary>Creates objects and sets their marked members, by type and optionally by name.</summary>
public interface ITypeContainer
{
    TypeMappingCollection Mappings { get; set; }
    TypeInstanceCollection Instances { get; set; }
    TypeRelationCollection RelationshipMappings { get; set; }

    void Clear();

    /// <summary>Sets the members with an <see cref="InjectAttribute"/>.</summary>
    void Inject(object? target);

    /// <summary>Does so for all registered objects.</summary>
    void InjectAll();

    /// <summary>Registers an implementation. Each request creates a new instance.</summary>
    void Register<TSource, TTarget>(string? name = null) where TTarget : TSource;

    /// <inheritdoc cref="Register{TSource, TTarget}"/>
    void Register(Type source, Type target, string? name = null);

    /// <summary>Registers an object that is returned for every request of the base type.</summary>
    void RegisterInstance<TBase>(TBase instance, bool injectNow = true) where TBase : class;

    /// <inheritdoc cref="RegisterInstance{TBase}(TBase, bool)"/>
    void RegisterInstance<TBase>(TBase instance, string? name, bool injectNow = true) where TBase : class;

    /// <inheritdoc cref="RegisterInstance{TBase}(TBase, bool)"/>
    void RegisterInstance(Type baseType, object instance, bool injectNow = true);

    /// <inheritdoc cref="RegisterInstance{TBase}(TBase, bool)"/>
    void RegisterInstance(Type baseType, object instance, string? name, bool injectNow = true);

    /// <summary>Registers the implementation that one class receives for a base type.</summary>
    void RegisterRelation<TFor, TBase, TConcrete>() where TConcrete : TBase;

    /// <inheritdoc cref="RegisterRelation{TFor, TBase, TConcrete}"/>
    void RegisterRelation(Type forType, Type baseType, Type concreteType);

    /// <summary>Returns null when nothing is registered.</summary>
    T? Resolve<T>(string? name = null, bool requireInstance = false, params object[] arguments) where T : class;

    /// <inheritdoc cref="Resolve{T}"/>
    object? Resolve(Type baseType, string? name = null, bool requireInstance = false, params object[] arguments);

    TBase? ResolveRelation<TFor, TBase>(params object[] arguments) where TBase : class;

    TBase? ResolveRelation<TBase>(Type forType, params object[] arguments) where TBase : class;

    object? ResolveRelation(Type forType, Type baseType, params object[] arguments);

    /// <summary>Returns all named registrations of a type: first the objects, then a new instance of each implementation.</summary>
    IEnumerable<T> ResolveAll<T>();

    /// <inheritdoc cref="ResolveAll{T}"/>
    IEnumerable<object> ResolveAll(Type type);

    /// <summary>Creates an object with the given arguments. Without arguments, those of the longest constructor are resolved.</summary>
    object CreateInstance(Type type, params object[] arguments);
}
