namespace Game.Core;

/// <summary>Hides an object that is only for Android devices.</summary>
public sealed class AndroidOnlyObject : Component
{
    protected override void OnEnabled() => Object.SetActive(false);
}

/// <summary>Hides an object that is only visible while a scene is built.</summary>
public sealed class DevelopmentOnlyObject : Component
{
    protected override void OnEnabled() => Object.SetActive(false);
}
