namespace Game.Core;

/// <summary>A condition for showing a red dot. Lies on the object of the <see cref="NotifiableMono"/> or above it.</summary>
public abstract class NotifyCondition : Component
{
    /// <summary>The red dot of this condition. Call <see cref="NotifiableMono.Validate()"/> on it when the data changes.</summary>
    protected NotifiableMono? NotifyMono => field ??= Object.FindBelow<NotifiableMono>(withInactive: true);

    public abstract bool Validate();
}

/// <summary>A condition that can also be evaluated for a single item, such as a hero.</summary>
public abstract class NotifyCondition<T> : NotifyCondition
{
    public abstract bool Validate(T dependency);
}

/// <summary>A condition that must hold in addition to any other, mostly that the feature is unlocked.</summary>
public abstract class AndOperatorCondition : Component
{
    public abstract bool Validate();
}
