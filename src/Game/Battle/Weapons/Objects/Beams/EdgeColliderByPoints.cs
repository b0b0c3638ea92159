namespace Game.Battle;

/// <summary>Keeps the line collider of its object stretched between two of the object's children.</summary>
public sealed class EdgeColliderByPoints : Component
{
    public required IReadOnlyList<SceneObject> Points { get; init; }

    private LineCollider Edge => field ??= Get<LineCollider>();

    protected override void OnLateUpdate(float delta) => (Edge.From, Edge.To) = (Points[0].LocalPosition, Points[1].LocalPosition);
}
