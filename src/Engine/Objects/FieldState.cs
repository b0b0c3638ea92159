/*
 * Records the fields of one behaviour and writes them back on Restore. A Copier, cached per type,
 * picks the fields by reflection and compiles a delegate that copies the writable ones. The
 * constructor keeps a shallow clone as the source for that delegate and collects reset actions for
 * what a shallow copy cannot bring back: the contents of collections and of IPoolState objects.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>
/// The fields that a behaviour's own classes declare, as they were at first: values, references and event handlers.
/// Its own lists that were empty are emptied; those that it was given belong to others and stay. What implements
/// <see cref="IPoolState"/> is restored too, unless it came through the constructor.
/// </summary>
internal sealed class FieldState
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, Copier> Copiers = new();
    private static readonly MethodInfo Clone = typeof(object).GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!;

    private readonly Behaviour target;
    private readonly object? saved;
    private readonly Copier copier;
    private readonly Action[] resets;

    public FieldState(Behaviour target)
    {
        this.target = target;
        copier = Copiers.GetOrAdd(target.GetType(), static type => new Copier(type));
        saved = copier.Copy == null ? null : Clone.Invoke(target, null);
        resets =
        [
            .. copier.Collections.Select(field => ClearOf(field.GetValue(target))).OfType<Action>(),
            .. copier.Owned.Select(field => field.GetValue(target)).OfType<IPoolState>().Select(state => state.CaptureState()),
        ];
    }

    public void Restore()
    {
        // The resets are bound to the instances found at construction. If a writable field got
        // another list meanwhile, this line puts the first list back, and its reset then empties
        // it.
        copier.Copy?.Invoke(saved!, target);
        foreach (Action reset in resets)
            reset();
    }

    private static Action? ClearOf(object? collection)
    {
        // A null collection or a type without Count fails this test too. A list that starts with
        // three entries gets no reset, so Restore leaves its contents alone.
        if (collection?.GetType().GetProperty("Count")?.GetValue(collection) is not 0)
            return null;

        return collection.GetType().GetMethod("Clear", Type.EmptyTypes)?.CreateDelegate<Action>(collection);
    }

    private sealed class Copier
    {
        public readonly Action<object, object>? Copy;
        public readonly FieldInfo[] Collections;
        public readonly FieldInfo[] Owned;

        public Copier(Type type)
        {
            List<FieldInfo> fields = [];
            // Stops before the engine's base classes: copying a field such as isActive would
            // change the tree without its callbacks.
            for (Type at = type; at != typeof(SceneObject) && at != typeof(Component); at = at.BaseType!)
                fields.AddRange(at.GetFields(Own));

            Collections = [.. fields.Where(field => field.FieldType.Namespace == "System.Collections.Generic" && !IsGiven(field))];
            // Value types are left out because reading one gives a boxed copy, and resetting that
            // would not reach the field.
            Owned = [.. fields.Where(field => !field.FieldType.IsValueType && !field.Name.EndsWith(">P", StringComparison.Ordinal))];
            // A readonly field keeps its reference anyway, and an expression tree cannot assign
            // it.
            FieldInfo[] writable = [.. fields.Where(field => !field.IsInitOnly)];
            if (writable.Length > 0)
                Copy = Compile(type, writable);
        }

        /// <summary>
        /// Fields without a name of their own are parameters of the constructor, "&lt;name&gt;P", or stand behind
        /// properties, "&lt;Name&gt;k__BackingField".
        /// </summary>
        private static bool IsGiven(FieldInfo field)
        {
            if (field.Name[0] != '<')
                return false;

            string name = field.Name[1..field.Name.IndexOf('>')];
            // A parameter "items" finds no property and counts as given. A property "Items" is the
            // behaviour's own if it has only a getter, but counts as given with a set or init
            // accessor, through which others can supply the list.
            return field.DeclaringType!.GetProperty(name, Own) is not { CanWrite: false };
        }

        private static Action<object, object> Compile(Type type, FieldInfo[] fields)
        {
            ParameterExpression from = Expression.Parameter(typeof(object));
            ParameterExpression to = Expression.Parameter(typeof(object));
            IEnumerable<Expression> copies = fields.Select(field => Expression.Assign(
                Expression.Field(Expression.Convert(to, field.DeclaringType!), field),
                Expression.Field(Expression.Convert(from, field.DeclaringType!), field)));

            return Expression.Lambda<Action<object, object>>(Expression.Block(copies), from, to).Compile();
        }
    }
}
