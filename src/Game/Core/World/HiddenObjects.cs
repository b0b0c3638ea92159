namespace Game.Core;

/// <summary>Never seen: what it hangs on belongs to another kind of device.</summary>
public sealed class AndroidOnlyObject : Component
{
    protected override void OnEnabled() => Object.SetActive(false);
}

/// <summary>Hides its object, which only helps developers to build the scene.</summary>
public sealed class DevelopmentOnlyObject : Component
{
    protected override void OnEnabled() => Object.SetActive(false);
}
