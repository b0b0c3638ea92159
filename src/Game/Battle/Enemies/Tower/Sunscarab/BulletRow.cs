namespace Game.Battle;

/// <summary>The places of the bullets that appear together.</summary>
public sealed record BulletRow(IReadOnlyList<SceneObject> Pos);
