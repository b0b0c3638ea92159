namespace Game.Core;

/// <summary>A condition whose answer is fixed when it is created.</summary>
public class HasBaseNotiButtonMenu : NotifyCondition
{
    public bool HasNoti { get; init; }

    public override bool Validate() => HasNoti;
}

public sealed class HasNotiHeroes : HasBaseNotiButtonMenu;

public sealed class HasNotiMap : HasBaseNotiButtonMenu;

public sealed class HasNotiShop : HasBaseNotiButtonMenu;

public sealed class HasNotiTask : HasBaseNotiButtonMenu;
