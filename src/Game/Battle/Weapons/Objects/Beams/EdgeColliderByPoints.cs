namespace Game.Battle;

/// <summary>Keeps the line collider of its object stretched between two of the object's children.</summary>
public sealed class EdgeColliderByPoints : Component
{
    public required IReadOnlyList<SceneObject> Points { get; init; }

    private LineCollider ColliderTrigger => field ??= Get<LineCollider>();

    protected override void OnLateUpdate(float delta) => (ColliderTrigger.From, ColliderTrigger.To) = (Points[0].LocalPosition, Points[1].LocalPosition);
}
