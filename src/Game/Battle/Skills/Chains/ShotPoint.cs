using System.Numerics;

namespace Game.Battle;

/// <summary>
/// A place on the caster from which something leaves: an object, or the name of a bone or point of its figure, such as
/// "muzzle". The default is the middle of the caster.
/// </summary>
public readonly record struct ShotPoint(SceneObject? Object = null, string? Bone = null)
{
    public static implicit operator ShotPoint(SceneObject? point) => new(Object: point);

    public static implicit operator ShotPoint(string bone) => new(Bone: bone);

    /// <summary>Where the point is in the world now.</summary>
    public Vector2 On(ActorBase caster) => Bone != null && caster.AnimationHandler?.Anim is { } figure
        ? figure.PlaceOf(Bone, figure.Object.WorldMatrix, Renderer.ART_UNIT).Position
        : Object?.Position ?? caster.GetMidPos();
}
