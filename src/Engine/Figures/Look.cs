using System.Numerics;

namespace Engine;

/// <summary>All pictures that a figure in certain skins can show: by bone, then by the number of the picture.</summary>
internal sealed record Look(Part?[][] Parts);

/// <summary>A picture in its place on the skeleton.</summary>
/// <param name="Sprite">The picture.</param>
/// <param name="Pivot">Where the sprite's pivot lies in the rest pose, in art units from the figure's foot, y up.</param>
/// <param name="Tint">The colour that its skin gives it.</param>
internal sealed record Part(Sprite Sprite, Vector2 Pivot, Color Tint);
