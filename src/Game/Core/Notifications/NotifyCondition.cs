namespace Game.Core;

/// <summary>One reason for a red dot, on the object of the badge or above it.</summary>
public abstract class NotifyCondition : Component
{
    /// <summary>The badge that shows it: ask it to <see cref="NotifiableMono.Validate()"/> when your data changes.</summary>
    protected NotifiableMono? Badge => field ??= Object.FindBelow<NotifiableMono>(withInactive: true);

    public abstract bool Validate();
}

/// <summary>A reason that can also be asked for one thing, such as a hero.</summary>
public abstract class NotifyCondition<T> : NotifyCondition
{
    public abstract bool Validate(T dependency);
}

/// <summary>What must hold besides, whatever the reason: mostly that the feature is unlocked.</summary>
public abstract class AndOperatorCondition : Component
{
    public abstract bool Validate();
}

/// <summary>A reason that is decided where it is hung up.</summary>
public class HasBaseNotiButtonMenu : NotifyCondition
{
    public bool HasNoti { get; init; }

    public override bool Validate() => HasNoti;
}

public sealed class HasNotiHeroes : HasBaseNotiButtonMenu;

public sealed class HasNotiMap : HasBaseNotiButtonMenu;

public sealed class HasNotiShop : HasBaseNotiButtonMenu;

public sealed class HasNotiTask : HasBaseNotiButtonMenu;
