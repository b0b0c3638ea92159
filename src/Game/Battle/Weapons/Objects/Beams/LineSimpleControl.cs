using System.Numerics;

namespace Game.Battle;

/// <summary>Keeps the line on its object between two points that skill code moves.</summary>
public class LineSimpleControl : Component
{
    /// <summary>The line's start and end; two children of the object.</summary>
    public required IReadOnlyList<SceneObject> Points { get; init; }

    protected LineGraphic Line => field ??= Get<LineGraphic>();

    public void SetPos(int index, Vector2 pos) => Points[index].Teleport(pos);

    public Vector2 GetPos(int index) => Points[index].Position;

    protected override void OnLateUpdate(float delta) => Span(Points[0].DrawPosition, Points[1].DrawPosition);

    protected virtual void Span(Vector2 from, Vector2 to) => Line.Set(from, to);
}
