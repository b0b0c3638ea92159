namespace Game.Battle;

/// <summary>Keeps its object at the position of another.</summary>
public sealed class AutoFollowObject : Component
{
    private Ref<SceneObject> target;

    public void SetFollow(SceneObject? target) => this.target = target?.Ref() ?? default;

    protected override void OnLateUpdate(float delta)
    {
        if (target.Value is { } followed)
            Position = followed.DrawPosition;
    }
}
