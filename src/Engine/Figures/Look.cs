using System.Numerics;

namespace Engine;

/// <summary>All pictures that a figure with certain skins can show, by bone and then by the index of the picture.</summary>
internal sealed record Look(Part?[][] Parts);

/// <summary>A picture and its position on the skeleton.</summary>
/// <param name="Sprite">The picture.</param>
/// <param name="Pivot">
/// The position of the sprite's pivot in the rest pose, relative to the figure's foot in art units, y up.
/// </param>
/// <param name="Tint">The colour given by the skin.</param>
internal sealed record Part(Sprite Sprite, Vector2 Pivot, Color Tint);
