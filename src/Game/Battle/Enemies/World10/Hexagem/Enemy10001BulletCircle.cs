using System.Numerics;

namespace Game.Battle;

/// <summary>Hexagem: carries bullets that each fly to a point of its own. It takes them along when it ends, and ends a second after the last of them.</summary>
public sealed class Enemy10001BulletCircle : CharacterObjectBase
{
    private const float GraceSeconds = 1;

    private readonly CopyList<BulletSimpleDamageObject> listBullet = new();
    private float emptyFor;

    /// <summary>Takes an armed bullet whose mover is an <see cref="AutoMoveToLocalPosition"/>, and plays it.</summary>
    public void AddBullet(Vector2 localTarget, BulletSimpleDamageObject bullet)
    {
        bullet.Object.SetParent(Object, keepsWorldPlace: true);
        bullet.Get<AutoMoveToLocalPosition>().LocalPositionTarget = localTarget;
        bullet.Play();
        listBullet.Add(bullet);
    }

    protected override void OnFixedUpdate(float step)
    {
        base.OnFixedUpdate(step);
        emptyFor = listBullet.Living.Count == 0 ? emptyFor + step : 0;
        if (emptyFor >= GraceSeconds)
            Object.SetActive(false);
    }

    protected override void OnDisabled()
    {
        emptyFor = 0;
        listBullet.ReturnAll();
        base.OnDisabled();
    }
}
