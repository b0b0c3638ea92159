using System.Numerics;

namespace Game.Battle;

/// <summary>Stormeye: carries a row of bullets around the point that it follows. Once played it turns, and it ends a moment after its last bullet.</summary>
public sealed class Enemy9003BulletRay : CharacterObjectBase
{
    private const float LingerSeconds = 1;

    private readonly List<CharacterObjectBase> listBullet = [];
    private bool isTurning;
    private float emptyFor;

    /// <summary>Plays a bullet that hangs on this ray; it moves out to its place and stays there.</summary>
    public void AddBullet(Vector2 localTarget, BulletSimpleDamageObject bullet)
    {
        listBullet.Add(bullet);
        bullet.Get<AutoMoveToLocalPosition>().LocalPositionTarget = localTarget;
        bullet.Play();
        bullet.OnBeforeDestroy += gone => listBullet.Remove(gone);
    }

    public override void Play()
    {
        base.Play();
        (isTurning, emptyFor) = (true, 0);
    }

    protected override void OnFixedUpdate(float step)
    {
        base.OnFixedUpdate(step);
        emptyFor = isTurning && listBullet.Count == 0 ? emptyFor + step : 0;
        if (emptyFor >= LingerSeconds)
            Object.SetActive(false);
    }

    protected override void OnDisabled()
    {
        isTurning = false;
        foreach (CharacterObjectBase bullet in listBullet.ToArray())
            bullet.Object.SetActive(false);
        listBullet.Clear();
        base.OnDisabled();
    }
}
